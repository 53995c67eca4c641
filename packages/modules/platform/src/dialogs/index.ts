export * from './dialogs';
export type { Alert, AlertButton } from './types';
