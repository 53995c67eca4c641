export * from './attachments';
export * from './message-document';
export * from './payloads';
