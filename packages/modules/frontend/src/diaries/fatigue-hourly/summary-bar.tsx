import type { LocalDateTime } from '@ql/core/dates';
import { formatDate, formatTime, StandardDateFormat } from '@ql/core/formatting';
import { isFinishedDiary, type Diary } from '@ql/domain/diaries';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { IconTick } from '../../drawings';
import { styled, useTheme } from '../../theme';
import {
  Bold,
  LiveRegion,
  Overlapping,
  Row,
  ThemedActivityIndicator,
  ThemedStyledText,
} from '../../widgets';
import type { ActivityLevel } from './levels';

const Bar = styled(
  View,
  { minHeight: 50, alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ padding: primitives.spacing.smaller }),
);

/** A save takes no time: without a pause nobody would see that something happened. */
const SEEMS_TO_SAVE_FOR_MS = 600;

function SavedMessage() {
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDone(true), SEEMS_TO_SAVE_FOR_MS);
    return () => clearTimeout(timer);
  }, []);
  const text = `Diary entries ${isDone ? 'saved' : 'saving'}`;
  return (
    <LiveRegion text={text}>
      <Row gap="small">
        <Bold style={useTheme().primitives.font.size.default}>{text}</Bold>
        {isDone ? <IconTick width={20} height={20} fill="black" /> : <ThemedActivityIndicator />}
      </Row>
    </LiveRegion>
  );
}

const dateOf = (date: Parameters<typeof formatDate>[0]) =>
  `<b>${formatDate(date, StandardDateFormat.LongDateWithYear)}</b>`;

interface SummaryBarInputs {
  readonly diary: Diary;
  /** The cell under the finger. */
  readonly touched: { readonly time: LocalDateTime; readonly level: ActivityLevel } | undefined;
  readonly isSaved: boolean;
}

/** What the finger is on, what was saved, or how long the diary has been kept. */
export function SummaryBar({ diary, touched, isSaved }: SummaryBarInputs) {
  const { colors, font } = useTheme().primitives;
  const started = `Started ${dateOf(diary.whenStarts)}`;
  if (isFinishedDiary(diary)) {
    return (
      <Bar style={{ backgroundColor: colors.white }}>
        <ThemedStyledText style={font.size.small}>{started}</ThemedStyledText>
        <ThemedStyledText style={font.size.small}>
          {`Finished ${dateOf(diary.whenFinished)}`}
        </ThemedStyledText>
      </Bar>
    );
  }
  const news = touched ? (
    <Bold style={[font.size.default, { color: colors.white, textAlign: 'center' }]}>
      {`${formatTime(touched.time, 'ha').toUpperCase()} - ${touched.level.label}`}
    </Bold>
  ) : (
    isSaved && <SavedMessage />
  );
  const quiet = isSaved ? colors.white : colors.grey.lightest;
  return (
    <Bar style={{ backgroundColor: touched?.level.colour ?? quiet }}>
      <Overlapping behind={news}>
        {/* Always there: in another height of the bar the matrix would move under the finger. */}
        <ThemedStyledText
          aria-hidden={Boolean(news)}
          style={[font.size.default, { textAlign: 'center', opacity: news ? 0 : 1 }]}
        >
          {started}
        </ThemedStyledText>
      </Overlapping>
    </Bar>
  );
}
