export * from './workflow';
export { normaliseSearchTerm } from './search';
