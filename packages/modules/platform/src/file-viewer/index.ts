export * from './file-viewer';
export type { FileViewer, ViewableFile } from './types';
