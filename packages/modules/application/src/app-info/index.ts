export * from './application-info';
