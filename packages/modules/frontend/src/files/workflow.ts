import { FileOpenError, type SharedFile } from '@ql/domain/files';
import { alert, isConfirmed } from '@ql/platform/dialogs';
import { fileViewer } from '@ql/platform/file-viewer';
import { files } from '@ql/platform/files';
import { filesActions } from '@ql/state/files';
import type { PayloadAction } from '@ql/state/kit';
import { call, put, takeLatest } from 'typed-redux-saga';

async function offerStore(file: SharedFile): Promise<void> {
  const isWanted = await isConfirmed(
    'Unsupported file type',
    "You don't currently have any app installed which can open this file. Do you want to search the Google Play store for an app which can open it?",
    { title: 'Yes' },
    'No',
  );
  if (isWanted) await fileViewer.searchStore(file);
}

/** Shows files outside the application, and says why when one can't be shown. */
export function* filesFrontendSaga() {
  function* openFile({ payload: file }: PayloadAction<SharedFile>) {
    try {
      if (!(yield* call(files.find, file.pathToFile))) {
        yield* put(filesActions.openFile.failure(new FileOpenError('File not found', file)));
        void alert('File not found', 'Sorry, the requested file could not be found');
      } else if (yield* call(fileViewer.open, file)) {
        yield* put(filesActions.openFile.success(file));
      } else yield* call(offerStore, file);
    } catch (error) {
      const text = String(error);
      yield* put(filesActions.openFile.failure(new FileOpenError(text, file)));
      void alert('Unable to open file', `Could not open file:\n\n${text}`);
    }
  }

  yield* takeLatest(filesActions.openFile.request, openFile);
}
