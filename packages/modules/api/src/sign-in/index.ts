export * from './client';
export { readPublicKey } from './signature';
