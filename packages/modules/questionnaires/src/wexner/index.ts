export * from './wexner';
