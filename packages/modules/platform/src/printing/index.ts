export * from './printing';
export { PAGE_EDGE } from './types';
export type { PageSize, PrintableFile, Printing } from './types';
