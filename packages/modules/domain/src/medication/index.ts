export * from './administrations';
export * from './products';
export * from './schedule';
