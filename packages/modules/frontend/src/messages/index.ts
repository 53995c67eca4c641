export * from './attachment-looks';
export * from './auto-refresh';
export * from './launcher-screen';
export * from './list-screen';
export * from './registry';
export * from './send-screen';
export * from './view-screen';
export * from './workflow';
