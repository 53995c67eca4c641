import type { LocalDate } from '@ql/core/dates';
import type { Diary } from '@ql/domain/diaries';
import { useMemo, type ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../../theme';
import { Bold, FlatListWithFade, useToday } from '../../widgets';
import { EnergyUseEnum } from '../types/activity-energy-entry';
import { firstQuarterOf, quartersFrom } from './quarters';
import { WeekChart } from './week-chart';
import { getWeekRangeLabels, getWeeks } from './weeks';

const Key = styled(
  View,
  {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  (_, { primitives: { colors, spacing } }) => ({
    gap: spacing.small,
    padding: spacing.small,
    borderColor: colors.grey.light,
    backgroundColor: colors.white,
  }),
);

const KeyTitle = styled(Bold, {}, (_, { primitives }) => primitives.font.size.small);

const Chip = styled(Bold, {}, (_, { primitives: { colors, corners, font, spacing } }) => ({
  ...font.size.smaller,
  paddingVertical: spacing.smaller,
  paddingHorizontal: spacing.small,
  borderRadius: corners.small,
  overflow: 'hidden',
  color: colors.black,
}));

const EnergyUseKey = () => (
  <Key>
    <KeyTitle>KEY</KeyTitle>
    {EnergyUseEnum.values.map(({ propName, colour }) => (
      <Chip key={propName} style={{ backgroundColor: colour }}>
        {propName.toUpperCase()}
      </Chip>
    ))}
  </Key>
);

interface WeeklyViewInputs {
  readonly diary: Diary;
  readonly onDayPress: (day: LocalDate) => void;
  readonly below: ReactNode;
}

/** The whole diary, a chart for each week. */
export function WeeklyView({ diary, onDayPress, below }: WeeklyViewInputs) {
  const { spacing } = useTheme().primitives;
  const today = useToday();
  const weeks = useMemo(() => getWeeks(diary, today), [diary, today]);
  return (
    <View style={{ flex: 1 }}>
      <EnergyUseKey />
      <FlatListWithFade
        below={below}
        data={weeks}
        keyExtractor={({ startDay }) => startDay.toString()}
        initialNumToRender={2}
        windowSize={2}
        contentContainerStyle={{ paddingTop: spacing.default }}
        renderItem={({ item: week }) => {
          const first = firstQuarterOf(week.startDay);
          const end = firstQuarterOf(week.endDay.plusDays(1));
          return (
            <WeekChart
              {...getWeekRangeLabels(week, diary)}
              first={first}
              quarters={quartersFrom(diary, first, end - first)}
              today={today}
              onDayPress={onDayPress}
            />
          );
        }}
      />
    </View>
  );
}
