export * from './build-configuration';
export { getBoolean, getNumber, getString, getTemplateString, getUrl } from './readers';
export { createRedirectUrlFromTemplate } from './redirect-path';
