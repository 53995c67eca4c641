export * from './pac-sym';
