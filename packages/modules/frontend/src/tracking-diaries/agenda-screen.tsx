import { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import {
  monthsOf,
  onDay,
  type TrackingDiary,
  type TrackingDiaryEntry,
} from '@ql/domain/tracking-diaries';
import { activeTrackingDiaryByIdSelector, trackingEntryRecords } from '@ql/state/tracking-diaries';
import { useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';

import { IconArrowDown, IconArrowUp } from '../drawings';
import { isCurrentScreenAModal, routing, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import { Text, ThemedPressable, useAllRecords, useRecord, useToday } from '../widgets';
import { AgendaList } from './agenda-list';
import { DotCell } from './dot-cell';
import { MonthList } from './month-list';
import { dotsOf } from './day-signs';
import { hiddenInPlace } from './kept-place';
import { tracedDays } from './traces';

const WEEK_HEIGHT = 50;

const Top = styled(
  ThemedPressable,
  { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

const MonthName = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

type Screen = ScreenProps<'TrackingDiaries_ViewAgenda' | 'TrackingDiaries_ViewAgendaModal'>;

interface AgendaInputs extends Screen {
  readonly diary: TrackingDiary;
}

function Agenda({ navigation, route, diary }: AgendaInputs) {
  const theme = useTheme();
  const today = useToday();
  const entries = useAllRecords(trackingEntryRecords);
  const { params } = route;
  const [visit, setVisit] = useState({
    params,
    day: LocalDate.parse(params.selectedDate),
    count: 0,
  });
  const [month, setMonth] = useState(visit.day);
  const [isCalendarOpen, setCalendarOpen] = useState(false);

  const goTo = (day: LocalDate) => {
    setVisit({ params, day, count: visit.count + 1 });
    setMonth(day);
    setCalendarOpen(false);
  };
  // A form that returns here gives its own day, also when that is the day from before.
  if (visit.params !== params) goTo(LocalDate.parse(params.selectedDate));

  const months = useMemo(
    () => monthsOf(diary, entries, today, visit.day),
    [diary, entries, today, visit.day],
  );
  const amend = useCallback(
    ({ id: entryId }: TrackingDiaryEntry) =>
      routing(navigation).push('TrackingDiaries_AddAmendEntry', {
        formType: 'edit',
        diaryId: diary.id,
        entryId,
        screenNameToNavigateToAfterFinishing: isCurrentScreenAModal()
          ? 'TrackingDiaries_ViewAgendaModal'
          : 'TrackingDiaries_ViewAgenda',
      }),
    [navigation, diary.id],
  );
  const monthName = formatDate(month, StandardDateFormat.LongMonthWithYear);
  const Arrow = isCalendarOpen ? IconArrowUp : IconArrowDown;
  return (
    <View style={{ flex: 1, backgroundColor: theme.primitives.colors.white }}>
      <Top
        accessibilityLabel={isCalendarOpen ? 'Hide calendar' : `${monthName}, show calendar`}
        aria-expanded={isCalendarOpen}
        onPress={() => setCalendarOpen(!isCalendarOpen)}
      >
        <MonthName>{isCalendarOpen ? ' ' : monthName}</MonthName>
        <Arrow width={15} height={15} fill={theme.text.defaultColor} />
      </Top>
      {isCalendarOpen && (
        <MonthList
          months={months}
          initialDay={month}
          weekHeight={WEEK_HEIGHT}
          renderDays={(dates) =>
            tracedDays(
              'createMarkedDatesForDateRange',
              dates,
              (date) => ({ date, dots: dotsOf(diary, onDay(diary, entries, date, today), theme) }),
              (days) => ({
                numberOfDaysMarked: days.filter(({ dots }) => dots.length > 0).length,
                numberOfMarks: days.flatMap(({ dots }) => dots).length,
              }),
            ).map((day) => (
              <DotCell
                key={day.date.toString()}
                {...day}
                today={today}
                isSelected={day.date.equals(visit.day)}
                onPress={goTo}
              />
            ))
          }
        />
      )}
      <View style={isCalendarOpen ? hiddenInPlace : { flex: 1 }}>
        <AgendaList
          key={visit.count}
          diary={diary}
          months={months}
          firstDay={visit.day}
          onAmend={amend}
          onMonthChange={(shown) => !shown.equals(month) && setMonth(shown)}
        />
      </View>
    </View>
  );
}

/** A diary day by day. */
export function AgendaScreen(inputs: Screen) {
  const { diaryId } = inputs.route.params;
  const diary = useRecord(
    (state) => activeTrackingDiaryByIdSelector(state, diaryId),
    'TrackingDiary was not found in state',
  );
  return diary && <Agenda {...inputs} diary={diary} />;
}
