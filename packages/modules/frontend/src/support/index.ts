export * from './contact';
export * from './device-warning';
export * from './loading-screen';
export * from './sagas-exited-screen';
export * from './unexpected-error';
