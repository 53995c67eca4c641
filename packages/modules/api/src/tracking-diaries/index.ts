export * from './document';
export * from './payloads';
