export * from './attachments';
export * from './message';
export * from './registry';
