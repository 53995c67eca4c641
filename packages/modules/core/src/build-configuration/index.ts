export * from './build-configuration';
export { createRedirectUrlFromTemplate } from './redirect-path';
