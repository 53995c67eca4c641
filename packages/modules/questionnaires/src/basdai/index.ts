export * from './basdai';
