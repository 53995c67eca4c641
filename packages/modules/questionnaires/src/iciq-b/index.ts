export * from './iciq-b';
