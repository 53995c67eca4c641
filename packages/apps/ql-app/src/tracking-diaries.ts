import { A4Landscape, trackingDiaryPdf, trackingDiaryReport } from '@ql/frontend/reports';
import type { EditionConfig } from '@ql/frontend/start-up';
import { injectionDiary } from '@ql/frontend/tracking-diaries';

export const trackingDiaryEntries: EditionConfig['trackingDiaryEntries'] = new Map(
  injectionDiary.entries,
);

export const trackingDiaries: EditionConfig['trackingDiaries'] = new Map([
  [injectionDiary.type, injectionDiary.look],
]);

export const trackingDiaryPdfs: EditionConfig['pdfFactories'] = new Map([
  [injectionDiary.type.key, trackingDiaryPdf(trackingDiaryReport, A4Landscape)],
]);
