export * from './phq9';
