import { ensureIsError } from '@ql/core/errors';
import { getPdfFactory, PDFGenerationError } from '@ql/domain/printing';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { commonActions } from '@ql/state/products';
import { userSelector } from '@ql/state/user';
import { call, put, select, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';

const { getPdfRepresentation } = commonActions;

/** Several may be in the making at once; each answer names the record that it belongs to. */
export const answerPdfRequests = ({ clock }: SagaDependencies) =>
  takeEvery(getPdfRepresentation.request, function* ({ payload }) {
    const { id, data, pdfFactoryKey, informUserAboutFailure } = payload;
    try {
      const create = getPdfFactory(pdfFactoryKey);
      const user = yield* select(userSelector);
      if (!user) throw new UndefinedUserError('User should be defined when generating pdf');
      const file = yield* call(create, data, clock, user);
      yield* put(getPdfRepresentation.success({ id, file }));
    } catch (thrown) {
      const message = String(ensureIsError(thrown));
      yield* put(
        getPdfRepresentation.failure(new PDFGenerationError(message, id, informUserAboutFailure)),
      );
    }
  });
