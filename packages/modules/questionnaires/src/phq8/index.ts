export * from './phq8';
