export * from './sync-issues-screen';
export * from './sync-summary';
