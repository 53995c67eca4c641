export * from './define-plan';
export * from './places';
export * from './plan';
export * from './programme';
export * from './progress';
export * from './registry';
