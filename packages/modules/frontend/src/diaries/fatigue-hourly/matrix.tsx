import type { LocalDateTime } from '@ql/core/dates';
import { formatTime } from '@ql/core/formatting';
import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { styled, useTheme } from '../../theme';
import { Bold, gridCell, gridRow, ThemedPressable, useRoom } from '../../widgets';
import { HOURS } from './half-days';
import type { Levels } from './hours';
import { activityLevels, type ActivityLevel } from './levels';
import { cellBox, GAP, MatrixCell, ROW_HEIGHT } from './matrix-cell';

const TIMES_HEIGHT = 30;
const HOURS_A_LABEL = 2;

const Whole = styled(View, { flexDirection: 'row', paddingBottom: GAP }, (_, { primitives }) => ({
  backgroundColor: primitives.colors.grey.lightest,
}));

const Bars = styled(View, { marginTop: TIMES_HEIGHT, marginRight: GAP });

const Times = styled(View, { flexDirection: 'row', height: TIMES_HEIGHT, alignItems: 'center' });

const Hour = styled(Bold, {}, (_, { primitives }) => primitives.font.size.small);

const AmPm = styled(Bold, {}, (_, { primitives }) => primitives.font.size.smaller);

interface ColumnInputs {
  /** "9 am". */
  readonly time: string;
  readonly place: number;
  readonly chosen: ActivityLevel | undefined;
  readonly isEnabled: boolean;
  readonly onPress: (place: number, level: ActivityLevel) => void;
}

/** The finger draws on the matrix as a whole: only keys and screen readers press a single cell. */
const Column = memo(function Column({ time, place, chosen, isEnabled, onPress }: ColumnInputs) {
  return (
    <View role="radiogroup" style={{ flex: 1 }}>
      {activityLevels.map((level) => (
        <ThemedPressable
          key={level.choice}
          {...gridCell(place === 0 && level === activityLevels[0])}
          role="radio"
          aria-checked={level === chosen}
          accessibilityLabel={`${time}, ${level.label}`}
          disabled={!isEnabled}
          onPress={() => onPress(place, level)}
        >
          <MatrixCell level={level} isFilled={level === chosen} isEnabled={isEnabled} />
        </ThemedPressable>
      ))}
    </View>
  );
});

interface MatrixInputs {
  readonly start: LocalDateTime;
  readonly levels: Levels;
  readonly isEnabled: boolean;
  readonly onTouch: (place: number, level: ActivityLevel) => void;
  /** Once for each time that the finger was down. */
  readonly onEnd: () => void;
}

/** Twelve hours beside each other, each with one of five levels. */
export function Matrix({ start, levels, isEnabled, onTouch, onEnd }: MatrixInputs) {
  const { spacing } = useTheme().primitives;
  const { isLow } = useRoom();
  const [width, setWidth] = useState(0);
  const hours = levels.map((chosen, place) => ({ chosen, place, time: start.plusHours(place) }));

  const press = useCallback(
    (place: number, level: ActivityLevel) => {
      onTouch(place, level);
      onEnd();
    },
    [onTouch, onEnd],
  );

  const touch = ({ x, y }: { readonly x: number; readonly y: number }) => {
    const place = Math.floor((x / width) * HOURS);
    const level = activityLevels[Math.floor(y / ROW_HEIGHT)];
    if (place >= 0 && place < HOURS && level) onTouch(place, level);
  };
  const draw = Gesture.Pan()
    .enabled(isEnabled)
    .minDistance(0)
    // Phones tell of several fingers as of one between them.
    .maxPointers(1)
    .onBegin(touch)
    .onUpdate(touch)
    // Phones may tell any place when the finger leaves, so nothing is drawn there.
    .onFinalize(onEnd);

  return (
    <Whole>
      {isLow ? (
        // The key isn't in view then.
        <Bars style={{ width: 20 }}>
          {activityLevels.map((level) => (
            <MatrixCell key={level.choice} level={level} isFilled isEnabled />
          ))}
        </Bars>
      ) : (
        <Bars style={{ width: spacing.small }}>
          {activityLevels.map(({ choice, colour }) => (
            <View key={choice} style={[cellBox, { backgroundColor: colour }]} />
          ))}
        </Bars>
      )}
      <View style={{ flex: 1 }}>
        <Times aria-hidden>
          {hours
            .filter(({ place }) => place % HOURS_A_LABEL === 0)
            .map(({ place, time }) => {
              const [hour, marker] = formatTime(time, 'h a').split(' ');
              return (
                <Hour key={place} maxFontSizeMultiplier={1.3} style={{ flex: 1 }}>
                  {hour}
                  <AmPm maxFontSizeMultiplier={1.3}>{marker?.toUpperCase()}</AmPm>
                </Hour>
              );
            })}
        </Times>
        <View
          {...gridRow}
          style={{ flexDirection: 'row' }}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        >
          {hours.map(({ chosen, place, time }) => (
            <Column
              key={place}
              time={formatTime(time, 'h a')}
              place={place}
              chosen={chosen}
              isEnabled={isEnabled}
              onPress={press}
            />
          ))}
          {/* Above the cells, not around them: in browsers their keys would draw as well. */}
          <GestureDetector gesture={draw}>
            <View style={StyleSheet.absoluteFill} />
          </GestureDetector>
        </View>
      </View>
    </Whole>
  );
}
