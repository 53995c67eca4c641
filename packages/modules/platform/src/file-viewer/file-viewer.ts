import BlobUtil from 'react-native-blob-util';

import { links } from '../links';
import { isOpenedAgain } from '../second-tap/openings';
import type { FileViewer } from './types';

const isWithoutApplication = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'ENOAPP';

export const fileViewer: FileViewer = {
  async open({ pathToFile, mimeType }) {
    if (isOpenedAgain(pathToFile)) return true;
    // Android compares letter by letter.
    const type = mimeType.replace(/\s*;.*/, '').toLowerCase();
    try {
      await BlobUtil.android.actionViewIntent(pathToFile, type);
      return true;
    } catch (error) {
      if (isWithoutApplication(error)) return false;
      throw error;
    }
  },
  searchStore({ name }) {
    const kind = name.slice(name.lastIndexOf('.') + 1);
    return links.open(`market://search?c=apps&q=${encodeURIComponent(kind)}`);
  },
};
