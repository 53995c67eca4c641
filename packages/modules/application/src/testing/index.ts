export * from './test-phone';
