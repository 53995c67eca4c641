export * from './deps-r';
