export * from './bindings';
export * from './push-identity';
export * from './set-up';
