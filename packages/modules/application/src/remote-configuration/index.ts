export * from './follow';
export * from './published-values';
