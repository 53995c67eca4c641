export * from './iciq-ui';
