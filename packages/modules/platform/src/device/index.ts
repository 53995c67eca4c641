export * from './device';
export type { Device } from './types';
