import { files } from '../files';
import { random } from '../random';
import type { PrintableFile, Printing } from './types';

interface PrintingInMemory extends Printing {
  readonly printed: PrintableFile[];
}

const folder = `${files.caches}/Print`;

/** Its documents hold the page as it came. */
export const printing: PrintingInMemory = {
  folder,
  printed: [],
  async toPdf(html) {
    const path = `${folder}/${random.uuid()}.pdf`;
    await files.writeText(path, html);
    return path;
  },
  async print(file) {
    printing.printed.push(file);
  },
};
