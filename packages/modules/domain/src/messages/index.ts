export * from './attachments';
export * from './file-paths';
export * from './message';
export * from './registry';
