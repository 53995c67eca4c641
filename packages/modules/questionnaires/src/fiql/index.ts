export * from './fiql';
