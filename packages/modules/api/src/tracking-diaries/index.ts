export * from './client';
export * from './document';
