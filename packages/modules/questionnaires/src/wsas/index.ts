export * from './wsas';
