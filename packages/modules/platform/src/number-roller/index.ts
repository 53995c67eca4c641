export * from './number-roller';
export type { NumberRollerInputs } from './types';
