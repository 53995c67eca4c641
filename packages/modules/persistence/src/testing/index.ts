export * from './after-restart';
export * from './fill';
export * from './old-objects';
