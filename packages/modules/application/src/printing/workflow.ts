import { ensureIsError } from '@ql/core/errors';
import type { Diary } from '@ql/domain/diaries';
import type { PdfFile, TrackingDiaryReport } from '@ql/domain/printing';
import { files } from '@ql/platform/files';
import { printing } from '@ql/platform/printing';
import { diariesActions } from '@ql/state/diaries';
import type { PayloadAction } from '@ql/state/kit';
import { commonActions } from '@ql/state/products';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import { call, put, takeEvery, type SagaGenerator } from 'typed-redux-saga';

import { diaryPrinted } from '../diaries/analytics';
import type { SagaDependencies } from '../start-up';
import { createPdf } from './create-pdf';
import { answerPdfRequests } from './pdf-answers';

type Printable = Diary | TrackingDiaryReport;

function* createDocument(data: Printable): SagaGenerator<PdfFile | undefined> {
  const { type } = 'diary' in data ? data.diary : data;
  try {
    return yield* createPdf({ data, pdfFactoryKey: type.key, informUserAboutFailure: true });
  } catch {
    // The patient has been told.
    return undefined;
  }
}

/** Makes documents for whoever asks, and prints diaries of both kinds. */
export function* printingSaga(dependencies: SagaDependencies) {
  let printed: PdfFile | undefined;
  let latest: PayloadAction<Printable> | undefined;

  yield* answerPdfRequests(dependencies);
  yield* takeEvery(
    [diariesActions.printDiary, trackingDiariesActions.printDiary],
    function* (request: PayloadAction<Printable>) {
      latest = request;
      const { payload: data } = request;
      const file = yield* createDocument(data);
      if (!('diary' in data)) yield* put(diaryPrinted(data, file !== undefined));
      if (!file) return;
      try {
        // The patient has asked again meanwhile.
        if (request !== latest) return yield* call(files.delete, file.pathToFile);
        // Until now the print window may have been reading it.
        if (printed) yield* call(files.delete, printed.pathToFile);
        printed = file;
        yield* call(printing.print, file);
      } catch (error) {
        yield* put(commonActions.printingFailed(ensureIsError(error)));
      }
    },
  );
}
