export * from './remote-configuration';
export type { ConfigurationValues, RemoteConfiguration, UpdateError } from './types';
