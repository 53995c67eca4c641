import BlobUtil from 'react-native-blob-util';

import type { FileViewer } from './types';

export const fileViewer: FileViewer = {
  async open({ pathToFile }) {
    await BlobUtil.ios.openDocument(pathToFile);
    return true;
  },
  async searchStore() {
    throw new Error('iOS shows files by itself');
  },
};
