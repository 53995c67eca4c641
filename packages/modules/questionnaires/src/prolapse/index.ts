export * from './prolapse';
