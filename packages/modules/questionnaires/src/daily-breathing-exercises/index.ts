export * from './daily-breathing-exercises';
