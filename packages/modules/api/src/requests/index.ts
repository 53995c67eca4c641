export * from './forms';
export * from './json';
export * from './paths';
export * from './platform-client';
export * from './send';
export * from './times';
export * from './uploads';
export * from './user-agent';
