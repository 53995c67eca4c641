export * from './diary-client';
