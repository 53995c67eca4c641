import { ZonedDateTime } from '@ql/core/dates';
import { alert } from '@ql/platform/dialogs/memory';
import { fileViewer } from '@ql/platform/file-viewer/memory';
import { files } from '@ql/platform/files';
import { filesActions } from '@ql/state/files';
import { createReduxStore } from '@ql/state/store';
import createSagaMiddleware from 'redux-saga';
import { expect, test } from 'vitest';

import { filesFrontendSaga } from '.';

const file = {
  id: '1',
  name: 'letter.pdf',
  mimeType: 'application/pdf',
  size: 6,
  whenCreated: ZonedDateTime.now(),
  pathToFile: '/letter.pdf',
};

test('whoever can not see a file is told why', async () => {
  const middleware = createSagaMiddleware();
  const store = createReduxStore(middleware);
  middleware.run(filesFrontendSaga);
  const open = async (title: string) => {
    store.dispatch(filesActions.openFile.request(file));
    await expect.poll(() => alert.shown.at(-1)?.title).toBe(title);
  };

  await open('File not found');
  await files.writeText(file.pathToFile, 'Hello!');
  fileViewer.outcome = new Error('Broken');
  await open('Unable to open file');
  fileViewer.outcome = false;
  await open('Unsupported file type');
  alert.shown.at(-1)?.press('Yes');
  await expect.poll(() => fileViewer.searched).toEqual([file]);
});
