export * from './pdq5';
