export * from './administrations';
export * from './products';
export * from './registry';
export * from './schedule';
