import type { LocalDate } from '@ql/core/dates';
import { isFinishedDiary, type Diary } from '@ql/domain/diaries';
import { useNavigation } from '@react-navigation/native';
import { useMemo, type ReactNode } from 'react';
import { View } from 'react-native';

import { routing } from '../../navigation';
import { styled } from '../../theme';
import { FlatListWithFade, SwitchRow, Text } from '../../widgets';
import { DiaryDayPicker } from '../day-picker';
import { pressEnergy, useChangeQuarters } from './changes';
import { GridHeadings } from './grid-headings';
import { GridRow, type GridActions } from './grid-row';
import { firstQuarterOf, quartersFrom, timeOf } from './quarters';
import { useViewMode, viewModes } from './view-mode';

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

const Controls = styled(View, {}, (_, { layout }) => ({ paddingHorizontal: layout.screenPadding }));

const SwitchText = styled(
  Text,
  {},
  ({ isOn }: { isOn: boolean }, { primitives: { colors, font } }) => ({
    ...font.size.default,
    ...(isOn ? font.weight.bold : { color: colors.grey.darkest }),
  }),
);

interface DailyViewInputs {
  readonly diary: Diary;
  readonly day: LocalDate;
  readonly onDayChange: (day: LocalDate) => void;
  readonly below: ReactNode;
}

/** One day in hours, or in quarters of an hour. */
export function DailyView({ diary, day, onDayChange, below }: DailyViewInputs) {
  const { id: diaryId } = diary;
  const navigation = useNavigation();
  const change = useChangeQuarters(diaryId);
  const { mode, switchMode, list } = useViewMode();
  const count = viewModes[mode].quarters;
  const midnight = firstQuarterOf(day);

  const actions = useMemo<GridActions>(
    () => ({
      pressEnergy: (energy, first) => void change(first, count, pressEnergy(energy)),
      chooseActivity: (first) =>
        routing(navigation).push('Diaries_ActivityEnergyDiarySelectActivity', {
          diaryId,
          entryStartTime: timeOf(first).toString(),
          viewMode: mode,
        }),
      switchMode,
    }),
    [change, count, diaryId, mode, navigation, switchMode],
  );

  const isInQuarters = mode === 'FifteenMinuteInterval';
  return (
    <View style={{ flex: 1 }}>
      <Controls>
        <DiaryDayPicker diary={diary} day={day} onChange={onDayChange} />
        <SwitchRow
          accessibilityLabel="15 min intervals"
          value={isInQuarters}
          onValueChange={() => switchMode()}
          testID="15-min-interval-switch"
          style={{ alignSelf: 'flex-end' }}
        >
          <SwitchText isOn={isInQuarters}>15 min intervals</SwitchText>
        </SwitchRow>
      </Controls>
      <GridHeadings />
      <FlatListWithFade
        {...list}
        below={below}
        data={HOURS}
        keyExtractor={String}
        initialNumToRender={isInQuarters ? 4 : HOURS.length}
        windowSize={3}
        renderItem={({ item: hour }) => (
          <View testID={`activity-energy-row-${hour}`}>
            {Array.from({ length: 4 / count }, (_, place) => {
              const first = midnight + hour * 4 + place;
              return (
                <GridRow
                  key={first}
                  first={first}
                  quarters={quartersFrom(diary, first, count)}
                  isFinished={isFinishedDiary(diary)}
                  actions={actions}
                />
              );
            })}
          </View>
        )}
      />
    </View>
  );
}
