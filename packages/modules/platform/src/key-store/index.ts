export * from './key-store';
export * from './location';
export type { KeyStore } from './types';
