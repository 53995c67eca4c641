export * from './shim';
