export * from './episode';
export * from './flare';
