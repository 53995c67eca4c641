import type { Clock, LocalDate } from '@ql/core/dates';
import { createRegistry } from '@ql/core/registries';

import type { Diary } from '../diaries';
import type { User } from '../people';
import type { TrackingDiary, TrackingDiaryEntry } from '../tracking-diaries';
import type { PdfFile } from './pdf';

/** The entries of some whole months. */
export interface TrackingDiaryReport {
  readonly diary: TrackingDiary;
  readonly entries: readonly TrackingDiaryEntry[];
  readonly from: LocalDate;
  readonly to: LocalDate;
}

interface PDFFactories {
  // A method, because each factory expects the data of its own type.
  create(data: Diary | TrackingDiaryReport, clock: Clock, user: User): Promise<PdfFile>;
}

export type PDFFactory = PDFFactories['create'];
export const { register: registerPDFFactory, get: getPdfFactory } = createRegistry<
  string,
  PDFFactory
>({
  missing: (key) => `PDF Factory not registered for key: ${key}`,
  refuseDuplicate: (key) =>
    `A PDF Factory has already been registered with the same key: ${key}, ignoring request`,
});
