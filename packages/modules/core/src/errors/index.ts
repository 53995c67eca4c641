export * from './checks';
export * from './errors';
export * from './http-url';
