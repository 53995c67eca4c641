import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { formatDateTime } from '@ql/core/formatting';
import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { TouchedPointText } from '../../charts/touched-point';
import { styled, type Theme } from '../../theme';
import { doingIn, QUARTERS_A_DAY, quarterOf, timeOf, type Quarters } from './quarters';
import { ROW_HEIGHT } from './view-mode';
import { getEnergyUseCellType, type EnergyUseCellType } from './weeks';

/** Above the first day, for the text of what is touched. */
const ROOM_FOR_TEXT = 88;

const Cells = styled(
  View,
  { flexDirection: 'row', height: ROW_HEIGHT, borderTopWidth: 1 },
  (_, { primitives: { colors } }) => ({
    borderTopColor: colors.grey.light,
    backgroundColor: colors.white,
  }),
);

function lookOf(type: EnergyUseCellType, { primitives: { colors } }: Theme): ViewStyle {
  if (type === 'PastEmpty') return {};
  if (type === 'FutureEmpty') return { backgroundColor: colors.grey.light, opacity: 0.25 };
  return { backgroundColor: type.colour };
}

interface RunInputs {
  readonly type: EnergyUseCellType;
  readonly length: number;
}

const Run = styled(View, {}, ({ type, length }: RunInputs, theme) => ({
  flex: length,
  ...lookOf(type, theme),
}));

/** Neighbours that look the same are drawn as one. */
function runsOf(first: number, quarters: Quarters): readonly RunInputs[] {
  const now = quarterOf(LocalDateTime.now(boundClock()));
  const runs: { type: EnergyUseCellType; length: number }[] = [];
  for (const [place, entry] of quarters.entries()) {
    const type = getEnergyUseCellType(first + place, now, doingIn(entry).energy);
    const last = runs.at(-1);
    if (last?.type === type) last.length++;
    else runs.push({ type, length: 1 });
  }
  return runs;
}

/** "Walk - Low energy use", and when. */
function describe(quarter: number, { energy, activity }: ReturnType<typeof doingIn>) {
  if (!energy) return undefined;
  const doing = activity ? `${activity} - ` : '';
  return `${doing}${energy.description}\n${formatDateTime(timeOf(quarter))}`;
}

interface EnergyMapInputs {
  /** The first of its quarters. */
  readonly first: number;
  /** Those of whole days. */
  readonly quarters: Quarters;
}

/** A row of colours for each day. A touch tells what they stand for. */
export function EnergyMap({ first, quarters }: EnergyMapInputs) {
  const [width, setWidth] = useState(0);
  const [touched, setTouched] = useState<{ readonly x: number; readonly y: number }>();
  const days = Array.from(
    { length: quarters.length / QUARTERS_A_DAY },
    (_, day) => day * QUARTERS_A_DAY,
  );
  const place =
    touched &&
    Math.floor(touched.y / ROW_HEIGHT) * QUARTERS_A_DAY +
      Math.floor((touched.x / width) * QUARTERS_A_DAY);

  return (
    <View style={{ flex: 1 }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {/* Otherwise a browser's list would stand still under the finger. */}
      <GestureDetector
        gesture={Gesture.Tap().onEnd(({ x, y }) => setTouched({ x, y }))}
        touchAction="pan-y"
      >
        <View>
          {days.map((start) => (
            <Cells key={start}>
              {runsOf(first + start, quarters.slice(start, start + QUARTERS_A_DAY)).map(
                (run, number) => (
                  <Run key={number} {...run} />
                ),
              )}
            </Cells>
          ))}
        </View>
      </GestureDetector>
      <View style={{ position: 'absolute', inset: 0, top: -ROOM_FOR_TEXT, pointerEvents: 'none' }}>
        <TouchedPointText
          touched={touched && { x: touched.x, y: touched.y + ROOM_FOR_TEXT }}
          text={place === undefined ? undefined : describe(first + place, doingIn(quarters[place]))}
          chartSize={{ width, height: days.length * ROW_HEIGHT + ROOM_FOR_TEXT }}
        />
      </View>
    </View>
  );
}
