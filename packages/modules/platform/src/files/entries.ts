import { browserStore } from '../browser-store';

export type Content = Blob | Uint8Array<ArrayBuffer>;

/** A file, or a folder when it has no content. */
export interface Entry {
  readonly content?: Content;
  readonly whenChanged: Date;
}

/** What a browser holds in place of files, by path. */
export const entries = browserStore<Entry>('files');
