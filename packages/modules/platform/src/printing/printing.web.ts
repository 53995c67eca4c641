import { saveToDownloads } from '../files/downloads.web';
import { files } from '../files';
import { contentOf, writeContent } from '../files/files.web';
import { random } from '../random';
import { drawPages } from './pages.web';
import { pdfOf } from './pdf.web';
import type { Printing } from './types';

const folder = `${files.caches}/Print`;

export const printing: Printing = {
  folder,
  async toPdf(html, { width, height }) {
    const size = { width: Math.round(width), height: Math.round(height) };
    const path = `${folder}/${random.uuid()}.pdf`;
    await writeContent(path, pdfOf(await drawPages(html, size), size));
    return path;
  },
  /** Gives the document itself: browsers print it, too. */
  async print({ name, pathToFile }) {
    saveToDownloads(await contentOf(pathToFile), name);
  },
};
