export * from './date-time-picker';
export type { DateTimePickerInputs } from './types';
