export * from './after-restart';
