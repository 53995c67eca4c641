export * from './administrations';
export * from './descriptions';
export * from './due-doses';
export * from './forms';
export * from './products';
export * from './registry';
export * from './schedule';
