export * from './slider';
export type { SliderInputs } from './types';
