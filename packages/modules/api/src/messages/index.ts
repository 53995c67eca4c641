export * from './message-document';
export * from './payloads';
