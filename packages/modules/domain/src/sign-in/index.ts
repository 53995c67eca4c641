export * from './credentials';
export * from './errors';
export * from './quarro-jwt';
