export * from './medication';
export { normaliseSearchTerm } from './search';
