export * from './clipboard';
export type { Clipboard } from './types';
