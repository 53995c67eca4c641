export * from './app-root-directory';
export * from './files';
export type { Download, FileInfo, Files } from './types';
