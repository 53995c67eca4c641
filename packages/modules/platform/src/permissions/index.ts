export * from './permissions';
export type { Permission, Permissions, PermissionStatus } from './types';
