import BlobUtil from 'react-native-blob-util';

import { isOpenedAgain } from '../second-tap/openings';
import type { FileViewer } from './types';

export const fileViewer: FileViewer = {
  async open({ pathToFile }) {
    if (!isOpenedAgain(pathToFile)) await BlobUtil.ios.openDocument(pathToFile);
    return true;
  },
  async searchStore() {
    throw new Error('iOS shows files by itself');
  },
};
