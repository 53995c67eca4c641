import BlobUtil from 'react-native-blob-util';

import { links } from '../links';
import type { FileViewer } from './types';

const isWithoutApplication = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'ENOAPP';

export const fileViewer: FileViewer = {
  async open({ pathToFile, mimeType }) {
    try {
      await BlobUtil.android.actionViewIntent(pathToFile, mimeType);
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
