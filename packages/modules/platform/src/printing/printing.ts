import { printAsync, printToFileAsync } from 'expo-print';

import { files } from '../files';
import { pathOf } from '../files/paths';
import { PAGE_EDGE, type Printing } from './types';

const isClosedWindow = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'ERR_PRINT_INCOMPLETE';

export const printing: Printing = {
  folder: `${files.caches}/Print`,
  async toPdf(html, { width, height }) {
    const { uri, numberOfPages } = await printToFileAsync({
      html,
      // Android refuses fractions, and would enlarge the page with the phone's text size.
      width: Math.round(width),
      height: Math.round(height),
      textZoom: 100,
      // Only iOS needs them here: others take them from the page's style.
      margins: { top: PAGE_EDGE, bottom: PAGE_EDGE, left: 0, right: 0 },
    });
    // iOS may end the page while it is drawn, and answer all the same.
    if (!numberOfPages) throw new Error('The document has no pages');
    return pathOf(uri) ?? uri;
  },
  async print({ pathToFile, paperSize }) {
    const orientation = paperSize.isLandscape ? 'landscape' : 'portrait';
    try {
      await printAsync({ uri: await files.urlOf(pathToFile), orientation });
    } catch (error) {
      // To iOS it is an error when the patient decides not to print.
      if (!isClosedWindow(error)) throw error;
    }
  },
};
