export * from './stored-responses';
