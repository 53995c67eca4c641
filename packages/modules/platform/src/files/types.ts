export interface FileInfo {
  /** The last part of the path. */
  readonly name: string;
  readonly isFolder: boolean;
  /** In bytes; 0 for a folder. */
  readonly size: number;
  readonly whenChanged: Date;
}

export interface Download {
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly path: string;
  /**
   * Told only of answers from 200 to 299: first of 0 bytes, then ten times a second at most.
   * The whole size is absent when the answer doesn't name it.
   */
  readonly onProgress?: (received: number, whole: number | undefined) => void;
}

/** Paths are absolute. Whatever arrives at a path gets its folder made, and replaces what was there. */
export interface Files {
  readonly documents: string;
  readonly caches: string;
  readonly temporary: string;
  readonly find: (path: string) => Promise<FileInfo | undefined>;
  readonly list: (folder: string) => Promise<readonly FileInfo[]>;
  /** An existing folder stays as it is. */
  readonly createFolder: (path: string) => Promise<void>;
  readonly readText: (path: string) => Promise<string>;
  readonly writeText: (path: string, text: string) => Promise<void>;
  readonly copyFile: (from: string, to: string) => Promise<void>;
  /** Moves a file, or a folder with all that it holds. */
  readonly move: (from: string, to: string) => Promise<void>;
  /** Deletes a file, or a folder with all that it holds; nothing there is no error. */
  readonly delete: (path: string) => Promise<void>;
  /** Unpacks a zip archive. One that leads out of the folder or is too large is refused whole. */
  readonly unpack: (archive: string, folder: string) => Promise<void>;
  /** The address under which a picture can be shown. Where no file is, it shows nothing. */
  readonly urlOf: (path: string) => Promise<string>;
  /** Answers with the status; only an answer from 200 to 299 leaves a file. */
  readonly download: (download: Download) => Promise<number>;
}
