export * from './create-app';
export * from './edition';
export * from './failure';
