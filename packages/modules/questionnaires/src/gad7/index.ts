export * from './gad7';
