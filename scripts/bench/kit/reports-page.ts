// What bench/reports.ts uses in a browser's page.
import { LocalDate } from '@ql/core/dates';
import { activityEnergyDiary, activityEnergyEntry, EnergyUseEnum } from '@ql/frontend/diaries';
import { activityEnergyReport } from '@ql/frontend/reports';
import { files } from '@ql/platform/files';
import { printing } from '@ql/platform/printing';

import { clock, diary, entry, user } from '../../../packages/modules/frontend/src/reports/samples';

/** No quarter of an hour is like the one before: that gives the longest report. */
function diaryOf(days: number) {
  const first = LocalDate.now(clock).minusDays(days - 1);
  const quarters = Array.from({ length: days * 96 }, (_, place) =>
    entry(
      activityEnergyEntry,
      first
        .atStartOfDay()
        .plusMinutes(15 * place)
        .toString(),
      {
        Energy: place % 2 ? EnergyUseEnum.Low : EnergyUseEnum.High,
        Activity: 'Walking in the park',
      },
    ),
  );
  return diary(activityEnergyDiary, first.toString(), quarters);
}

const diaries = { week: diaryOf(7), fourWeeks: diaryOf(28) };

const write = (name: keyof typeof diaries) => activityEnergyReport(diaries[name], clock, user);

const tools = {
  write: (name: keyof typeof diaries) => void write(name),
  print: async (name: keyof typeof diaries) =>
    files.delete(await printing.toPdf(write(name), { width: 595, height: 842 })),
};

declare global {
  interface Window {
    reports: typeof tools;
  }
}

window.reports = tools;
