import type { LocalDate } from '@ql/core/dates';
import { isFinishedDiary, lastDay } from '@ql/domain/diaries';
import { memo, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { brandColors, useTheme } from '../../theme';
import { Segments, useLatestUnlessChosen, type Segment } from '../../widgets';
import { useShownDay } from '../day-picker';
import { FinishArea } from '../finish-area';
import type { DiaryViewProps } from '../registry';
import { dayPressed, diaryViewed, tabChanged, type Tab } from './analytics';
import { DailyView } from './daily-view';
import { WeeklyView } from './weekly-view';

const tabs: readonly Segment<Tab>[] = [
  { key: 'daily', title: 'daily' },
  { key: 'weekly', title: 'weekly' },
];

interface PanelInputs {
  readonly isShown: boolean;
  readonly children: ReactNode;
}

/** Made when it is first shown. Behind the other one it keeps its place, and isn't drawn again. */
const Panel = memo(
  function Panel({ isShown, children }: PanelInputs) {
    const [wasShown, setWasShown] = useState(isShown);
    if (isShown && !wasShown) setWasShown(true);
    return (
      wasShown && <View style={{ flex: 1, display: isShown ? 'flex' : 'none' }}>{children}</View>
    );
  },
  (before, after) => !before.isShown && !after.isShown,
);

/** A day as a grid, or all weeks as charts. */
export function ActivityEnergyDiary({ diary, onPressFinishDiary }: DiaryViewProps) {
  const dispatch = useDispatch();
  const { primitives } = useTheme();
  const { colors, spacing } = primitives;
  const [tab, setTab] = useState<Tab>(isFinishedDiary(diary) ? 'weekly' : 'daily');
  const [day, setDay] = useShownDay(diary);
  // The grid takes away what is pressed again, so it must not lie there with yesterday's hours.
  useLatestUnlessChosen(day, (now) => lastDay(diary, now.toLocalDate()), setDay);

  const opened = useEffectEvent(() => void dispatch(diaryViewed(diary, tab, false)));
  useEffect(() => opened(), []);

  const show = (next: Tab) => {
    if (next === tab) return;
    dispatch(tabChanged(tab, next));
    setTab(next);
    dispatch(diaryViewed(diary, next, true));
  };

  const openDay = (pressed: LocalDate) => {
    dispatch(dayPressed(diary, pressed));
    setDay(pressed);
    show('daily');
    dispatch(diaryViewed(diary, 'daily', true));
  };

  const finishArea = <FinishArea diary={diary} onPressFinish={onPressFinishDiary} />;
  return (
    <>
      <Segments
        segments={tabs}
        selected={tab}
        onSelect={show}
        backgroundColor={colors.white}
        selectedColor={brandColors.deepBlue}
        titleColor={colors.black}
        style={{
          alignSelf: 'center',
          width: '67%',
          marginVertical: spacing.small,
          borderWidth: StyleSheet.hairlineWidth,
          borderColor: colors.black,
        }}
      />
      <Panel isShown={tab === 'daily'}>
        <DailyView diary={diary} day={day} onDayChange={setDay} below={finishArea} />
      </Panel>
      <Panel isShown={tab === 'weekly'}>
        <WeeklyView diary={diary} onDayPress={openDay} below={finishArea} />
      </Panel>
    </>
  );
}
