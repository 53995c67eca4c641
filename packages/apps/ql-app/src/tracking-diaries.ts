import { A4Landscape, trackingDiaryPdf, trackingDiaryReport } from '@ql/frontend/reports';
import type { Catalogue } from '@ql/frontend/start-up';
import { injectionDiary } from '@ql/frontend/tracking-diaries';

export const trackingDiaryEntries: Catalogue['trackingDiaryEntries'] = new Map(
  injectionDiary.entries,
);

export const trackingDiaries: Catalogue['trackingDiaries'] = new Map([
  [injectionDiary.type, injectionDiary.look],
]);

export const trackingDiaryPdfs: Catalogue['pdfFactories'] = new Map([
  [injectionDiary.type.key, trackingDiaryPdf(trackingDiaryReport, A4Landscape)],
]);
