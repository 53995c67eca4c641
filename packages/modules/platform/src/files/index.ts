export * from './app-root-directory';
export { staysInside } from './archives';
export * from './files';
export { StorageError } from './storage-error';
export type { Download, FileInfo, Files } from './types';
