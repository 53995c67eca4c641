export * from './build-configuration';
export { getString } from './readers';
export { createRedirectUrlFromTemplate } from './redirect-path';
