export * from './measurement';
export * from './quantity-words';
export * from './registry';
export * from './units';
