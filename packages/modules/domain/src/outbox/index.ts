export * from './item-types';
export * from './synchronisation';
