export * from './bindings';
export * from './first-screen';
export * from './login';
export * from './readiness';
export * from './standalone';
export * from './stay-signed-in';
