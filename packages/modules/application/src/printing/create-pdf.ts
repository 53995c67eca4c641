import type { PdfFile } from '@ql/domain/printing';
import { random } from '@ql/platform/random';
import { commonActions, type PdfRequest } from '@ql/state/products';
import type { SagaGenerator } from 'typed-redux-saga';

import { ask } from '../workflows';

/** Makes a document that belongs to the caller alone, who deletes it. */
export function* createPdf(request: Omit<PdfRequest, 'id'>): SagaGenerator<PdfFile> {
  const id = random.uuid();
  const isMine = (answer: { readonly id: string }) => answer.id === id;
  return (yield* ask(commonActions.getPdfRepresentation, { ...request, id }, isMine)).file;
}
