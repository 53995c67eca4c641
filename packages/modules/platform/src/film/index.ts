export * from './film';
