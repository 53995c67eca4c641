export * from './iciq';
