export * from './daily-exercise';
