import { ensureIsError } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import { getPdfFactory, PDFGenerationError } from '@ql/domain/printing';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { files } from '@ql/platform/files';
import { printing } from '@ql/platform/printing';
import { commonActions } from '@ql/state/products';
import { userSelector } from '@ql/state/user';
import { call, put, select, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { withTimeLimit } from '../workflows';

const { getPdfRepresentation } = commonActions;

/** In milliseconds. Nothing is sent while the outbox waits for a document. */
const LIMIT = 2 * 60_000;

/** Several may be in the making at once; each answer names the request that it belongs to. */
export function* answerPdfRequests({ clock }: SagaDependencies) {
  // Documents that the end of the application has left behind lie there in clear text.
  const emptied = files.delete(printing.folder).catch(reportThrown);

  yield* takeEvery(getPdfRepresentation.request, function* ({ payload }) {
    const { id, data, pdfFactoryKey, informUserAboutFailure } = payload;
    try {
      const create = getPdfFactory(pdfFactoryKey);
      const user = yield* select(userSelector);
      if (!user) throw new UndefinedUserError('User should be defined when generating pdf');
      yield* call(() => emptied);
      const file = yield* withTimeLimit(LIMIT, () => call(create, data, clock, user));
      yield* put(getPdfRepresentation.success({ id, file }));
    } catch (thrown) {
      const message = String(ensureIsError(thrown));
      yield* put(
        getPdfRepresentation.failure(new PDFGenerationError(message, id, informUserAboutFailure)),
      );
    }
  });
}
