export { SECOND_TAP_MS } from './rule';
export * from './second-tap';
