export * from './link-events';
export * from './link-handler';
