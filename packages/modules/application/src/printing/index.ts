export * from './pdf-answers';
