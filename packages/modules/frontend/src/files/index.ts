export * from './shared-file-item';
export * from './size';
export * from './workflow';
