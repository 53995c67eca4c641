export * from './assigned-products';
