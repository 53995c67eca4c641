export * from './create-app';
export * from './edition';
export * from './failure';
export { frontendSagas } from './sagas';
