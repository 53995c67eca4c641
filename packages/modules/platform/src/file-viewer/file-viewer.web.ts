import { saveToDownloads } from '../files/downloads.web';
import { contentOf } from '../files/files.web';
import { isOpenedAgain } from '../second-tap/openings';
import type { FileViewer } from './types';

/** Others may hold scripts, which would run as if they were the application's own. */
const SHOWN_IN_A_TAB = ['application/pdf', 'image/gif', 'image/jpeg', 'image/png', 'text/plain'];

export const fileViewer: FileViewer = {
  async open({ name, pathToFile, mimeType }) {
    if (isOpenedAgain(pathToFile)) return true;
    const type = mimeType.toLowerCase();
    const content = new Blob([await contentOf(pathToFile)], { type });
    const isShown = SHOWN_IN_A_TAB.includes(type) && window.open(URL.createObjectURL(content));
    // Safari opens no tab once the file has been read.
    if (!isShown) saveToDownloads(content, name);
    return true;
  },
  async searchStore() {
    throw new Error('A browser has no store');
  },
};
