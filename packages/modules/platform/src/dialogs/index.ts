export * from './dialogs';
export * from './is-confirmed';
export type { Alert, AlertButton } from './types';
