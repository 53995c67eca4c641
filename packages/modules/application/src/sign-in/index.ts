export * from './bindings';
export * from './login';
export * from './readiness';
export * from './standalone';
export * from './stay-signed-in';
