export * from './loading-screen';
export * from './sagas-exited-screen';
