import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { diaryDuration, type FinishedDiaryOutline } from '@ql/domain/diaries';

import { ThemedStyledText, type TextProps } from '../widgets';

interface FinishedPeriodInputs extends Omit<TextProps, 'children'> {
  readonly diary: FinishedDiaryOutline;
}

export function FinishedPeriod({ diary, ...inputs }: FinishedPeriodInputs) {
  const { whenStarts, whenFinished } = diary;
  const [start, finish] = [whenStarts, whenFinished].map((date) =>
    formatDate(date, StandardDateFormat.LongDateWithYear),
  );
  const duration = diaryDuration(diary, whenFinished.toLocalDate());
  return (
    <ThemedStyledText {...inputs}>
      {`Started <b>${start}</b>, finished <b>${finish} - ${duration}</b>`}
    </ThemedStyledText>
  );
}
