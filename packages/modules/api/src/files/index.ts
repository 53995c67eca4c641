export * from './file-client';
