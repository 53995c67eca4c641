export * from './picker';
export type { PickerInputs, PickerItem } from './types';
