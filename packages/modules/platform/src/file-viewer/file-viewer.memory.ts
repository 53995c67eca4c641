import type { FileViewer, ViewableFile } from './types';

interface FileViewerInMemory extends FileViewer {
  readonly opened: ViewableFile[];
  readonly searched: ViewableFile[];
  /** What comes of opening a file. */
  outcome: boolean | Error;
}

export const fileViewer: FileViewerInMemory = {
  opened: [],
  searched: [],
  outcome: true,
  async open(file) {
    if (fileViewer.outcome instanceof Error) throw fileViewer.outcome;
    if (fileViewer.outcome) fileViewer.opened.push(file);
    return fileViewer.outcome;
  },
  async searchStore(file) {
    fileViewer.searched.push(file);
  },
};
