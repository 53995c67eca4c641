export * from './iciq-vs';
