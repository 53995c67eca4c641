import {
  activityEnergyDiary,
  bowelDiary,
  diabetesDiary,
  fatigueActivityDiary,
  fatigueHourlyDiary,
  fiveAspectsDiary,
  thoughtDiary,
} from '@ql/frontend/diaries';
import {
  A4Landscape,
  A4Portrait,
  activityEnergyReport,
  bowelReport,
  diaryPdf,
  fatigueHourlyReport,
  genericReport,
} from '@ql/frontend/reports';
import type { Catalogue } from '@ql/frontend/start-up';

/** In the order in which patients see them, each with its document. */
const all = [
  [activityEnergyDiary, diaryPdf(activityEnergyReport, A4Portrait)],
  [diabetesDiary, diaryPdf(genericReport, A4Portrait)],
  [bowelDiary, diaryPdf(bowelReport, A4Portrait)],
  [fatigueActivityDiary, diaryPdf(genericReport, A4Portrait)],
  [fatigueHourlyDiary, diaryPdf(fatigueHourlyReport, A4Portrait)],
  [fiveAspectsDiary, diaryPdf(genericReport, A4Landscape)],
  [thoughtDiary, diaryPdf(genericReport, A4Landscape)],
] as const;

export const diaries: Catalogue['diaries'] = new Map(all.map(([{ type, look }]) => [type, look]));

export const diaryEntries: Catalogue['diaryEntries'] = new Map(
  all.flatMap(([{ entries }]) => entries),
);

export const diaryPdfs: Catalogue['pdfFactories'] = new Map(
  all.map(([{ type }, pdf]) => [type.key, pdf]),
);
