export { SLIDER_THICKNESS } from './layout';
export * from './slider';
export type { SliderInputs } from './types';
