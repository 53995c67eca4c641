import type { LocalDate, LocalDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { monthsOf, onDay, type TrackingDiary } from '@ql/domain/tracking-diaries';
import { trackingEntryRecords } from '@ql/state/tracking-diaries';
import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';

import { FilledEntryIcon } from '../diaries';
import { styled, useTheme } from '../theme';
import {
  gridCell,
  Text,
  ThemedPressable,
  useAllRecords,
  useLatestUnlessChosen,
  useToday,
} from '../widgets';
import { signsOf, type Sign } from './day-signs';
import { MonthList } from './month-list';

/** Room for the number of the day and three rows of icons, at every size of text. */
const WEEK_HEIGHT = 82;

const Cell = styled(
  ThemedPressable,
  { flex: 1, borderWidth: 0.5, overflow: 'hidden' },
  ({ isPast }: { isPast: boolean }, { primitives: { colors } }) => ({
    borderColor: colors.grey.light,
    backgroundColor: isPast ? colors.grey.lighter : colors.white,
  }),
);

const DayNumber = styled(
  Text,
  { marginLeft: 4 },
  ({ isToday }: { isToday: boolean }, { primitives: { font } }) => ({
    ...(isToday ? font.size.large : font.size.small),
    ...(isToday ? font.weight.bold : font.weight.regular),
    lineHeight: 20,
  }),
);

const Icons = styled(View, { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' });

interface DayCellInputs {
  readonly date: LocalDate;
  readonly today: LocalDate;
  readonly signs: readonly Sign[];
  readonly onPress: (date: LocalDate) => void;
}

const nameOf = ({ date, signs }: DayCellInputs) =>
  [
    formatDate(date, StandardDateFormat.LongDateWithDayAndYear),
    ...signs.map(({ name }) => name),
  ].join(', ');

/** Drawn again only when there is something else to see. */
const DayCell = memo(
  (inputs: DayCellInputs) => {
    const { date, today, signs, onPress } = inputs;
    const isToday = date.equals(today);
    return (
      <Cell
        {...gridCell(isToday)}
        isPast={date.isBefore(today)}
        accessibilityLabel={nameOf(inputs)}
        aria-current={isToday ? 'date' : undefined}
        onPress={() => onPress(date)}
      >
        <DayNumber isToday={isToday} allowFontScaling={false}>
          {date.dayOfMonth()}
        </DayNumber>
        <Icons>
          {signs.map(({ name, Icon, background }) => (
            <FilledEntryIcon key={name} Icon={Icon} size="Compact" background={background} />
          ))}
        </Icons>
      </Cell>
    );
  },
  (before, after) =>
    before.today === after.today &&
    before.onPress === after.onPress &&
    before.signs.length === after.signs.length &&
    before.signs.every(({ name }, place) => name === after.signs[place]?.name),
);

const monthAt = (now: LocalDateTime) => now.toLocalDate().withDayOfMonth(1);

interface DiaryCalendarInputs {
  readonly diary: TrackingDiary;
  readonly onDayPress: (date: LocalDate) => void;
}

/** What was recorded, month by month, and a year ahead what is planned. */
export function DiaryCalendar({ diary, onDayPress }: DiaryCalendarInputs) {
  const theme = useTheme();
  const today = useToday();
  const entries = useAllRecords(trackingEntryRecords);
  const months = useMemo(
    () => monthsOf(diary, entries, today, today.plusYears(1)),
    [diary, entries, today],
  );
  const [month, setMonth] = useState(() => today.withDayOfMonth(1));
  useLatestUnlessChosen(month, monthAt, setMonth);
  return (
    <MonthList
      key={month.toString()}
      months={months}
      initialDay={today}
      weekHeight={WEEK_HEIGHT}
      renderDays={(dates) =>
        dates.map((date) => (
          <DayCell
            key={date.toString()}
            date={date}
            today={today}
            signs={signsOf(diary, onDay(diary, entries, date, today), theme)}
            onPress={onDayPress}
          />
        ))
      }
    />
  );
}
