export * from './daily-plans';
