export * from './attachments';
export * from './client';
