export interface ViewableFile {
  readonly name: string;
  readonly pathToFile: string;
  readonly mimeType: string;
}

export interface FileViewer {
  /** Shows a file; answers false when nothing on this phone can. */
  readonly open: (file: ViewableFile) => Promise<boolean>;
  /** Looks in the store for what could show it. */
  readonly searchStore: (file: ViewableFile) => Promise<void>;
}
