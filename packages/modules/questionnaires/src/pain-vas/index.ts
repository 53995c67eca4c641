export * from './pain-vas';
