export { SECOND_TAP_MS, SHEET_ID } from './rule';
export * from './second-tap';
