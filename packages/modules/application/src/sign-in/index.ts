export * from './login';
export * from './readiness';
export * from './stay-signed-in';
