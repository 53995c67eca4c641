import { LocalDateTime } from '@ql/core/dates';
import { isFinishedDiary } from '@ql/domain/diaries';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';

import { styled } from '../../theme';
import {
  Bold,
  ExpandableContainer,
  ScrollViewWithFade,
  StepPicker,
  useClock,
  useLatestUnlessChosen,
  useToday,
} from '../../widgets';
import { FinishArea } from '../finish-area';
import type { DiaryViewProps } from '../registry';
import { halfDaysOf, latestHalfDay } from './half-days';
import { levelsFrom } from './hours';
import { MatrixKey } from './key';
import { Matrix } from './matrix';
import { useStroke } from './stroke';
import { SummaryBar } from './summary-bar';

const PickerBox = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

const KeyBox = styled(View, {}, (_, { layout }) => ({ paddingHorizontal: layout.screenPadding }));

const KeyTitle = styled(Bold, {}, (_, { primitives }) => primitives.font.size.large);

/** Half a day as a matrix, on which the finger draws. */
export function FatigueHourlyDiary({ diary, onPressFinishDiary }: DiaryViewProps) {
  const navigation = useNavigation();
  // A stroke from the left edge would close the screen.
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);

  const isFinished = isFinishedDiary(diary);
  const today = useToday();
  const clock = useClock();
  // As text, which stays the same for half a day.
  const latest = latestHalfDay(diary, LocalDateTime.now(clock)).toString();
  const items = useMemo(
    () => halfDaysOf(diary, LocalDateTime.parse(latest), today),
    [diary, latest, today],
  );
  const [chosen, choose] = useState(latest);
  const value = items.some((item) => item.value === chosen) ? chosen : latest;
  const start = useMemo(() => LocalDateTime.parse(value), [value]);
  const stored = useMemo(() => levelsFrom(start, diary), [start, diary]);
  const { stroke, touch, end, isSaved, forget } = useStroke(diary.id, start);
  useLatestUnlessChosen(
    start,
    (now) => latestHalfDay(diary, now),
    (next) => {
      const isSameDay = next.toLocalDate().equals(start.toLocalDate());
      // Not just after noon: where somebody was about to mark 11 am there would be 11 pm.
      if (isSameDay && LocalDateTime.now(clock).isBefore(next.plusHours(1))) return;
      forget();
      choose(next.toString());
    },
  );
  const [startsWithKey] = useState(isFinished || diary.entries.length === 0);

  return (
    <ScrollViewWithFade
      scrollEnabled={!stroke}
      below={<FinishArea diary={diary} onPressFinish={onPressFinishDiary} />}
    >
      <PickerBox>
        <StepPicker name="Half day" items={items} value={value} onChange={choose} onStep={forget} />
      </PickerBox>
      <SummaryBar
        diary={diary}
        touched={stroke && { time: start.plusHours(stroke.place), level: stroke.level }}
        isSaved={isSaved}
      />
      <Matrix
        start={start}
        levels={stored.map((level, place) => stroke?.painted.get(place) ?? level)}
        isEnabled={!isFinished}
        onTouch={touch}
        onEnd={end}
      />
      <KeyBox>
        <ExpandableContainer
          headingContent={<KeyTitle>Key</KeyTitle>}
          bodyContent={<MatrixKey />}
          shouldStartExpanded={startsWithKey}
        />
      </KeyBox>
    </ScrollViewWithFade>
  );
}
