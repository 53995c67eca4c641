import type { LocalDateTime } from '@ql/core/dates';
import { formatDate, formatTime, StandardDateFormat } from '@ql/core/formatting';
import { StyleSheet, View } from 'react-native';

import { styled, useTheme, type Theme } from '../theme';
import { ActivityResultIcon, Text } from '../widgets';

const HIGHEST = 10;

const channelsOf = (colour: string) =>
  [1, 3, 5].map((place) => Number.parseInt(colour.slice(place, place + 2), 16));

/** Between the colours of the lowest and the highest intensity. */
function intensityColour(
  intensity: number,
  { minIntensityColor, maxIntensityColor }: Theme['cbtSymptoms'],
): string {
  const highest = channelsOf(maxIntensityColor);
  const share = intensity / HIGHEST;
  const mixed = channelsOf(minIntensityColor).map((lowest, channel) =>
    Math.round((highest[channel] ?? 0) * share + lowest * (1 - share)),
  );
  return `rgb(${mixed.join(', ')})`;
}

const Column = styled(
  View,
  { alignItems: 'center' },
  ({ isNewDay }: { isNewDay: boolean }, { primitives: { colors, spacing } }) => ({
    paddingHorizontal: spacing.smaller,
    ...(isNewDay && {
      marginLeft: spacing.small,
      paddingLeft: spacing.small,
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderLeftColor: colors.grey.light,
    }),
  }),
);

const DateLine = styled(Text, { textAlign: 'center' }, (_, { activityScore, primitives }) => ({
  ...primitives.font.size.smallest,
  color: activityScore.scoreTitleColour,
}));

export interface StripItem {
  readonly id: string;
  readonly when: LocalDateTime;
  /** How intense it was, or which end of the tracker it is. */
  readonly mark: number | 'START' | 'END';
}

interface ObservationBadgeInputs {
  readonly item: StripItem;
  /** The one to its left. */
  readonly previous: StripItem | undefined;
}

export function ObservationBadge({ item: { when, mark }, previous }: ObservationBadgeInputs) {
  const { cbtSymptoms, primitives } = useTheme();
  const { black, white } = primitives.colors;
  const isNewDay = previous?.when.toLocalDate().isBefore(when.toLocalDate()) ?? true;
  const date = formatDate(when, StandardDateFormat.ShortDate);
  const isIntensity = typeof mark === 'number';
  return (
    <Column accessible isNewDay={isNewDay && previous !== undefined}>
      <DateLine aria-hidden>{isNewDay ? date : ' '}</DateLine>
      <ActivityResultIcon
        iconSize="Compact"
        score={String(mark)}
        backgroundColor={
          isIntensity ? intensityColour(mark, cbtSymptoms) : cbtSymptoms.startEndBadgeColor
        }
        scoreTextStyle={
          isIntensity
            ? { ...primitives.font.size.large, color: mark > HIGHEST / 2 ? white : black }
            : { fontSize: 10, color: black }
        }
        title={formatTime(when)}
        accessibilityLabel={`${isIntensity ? `Intensity ${mark}` : mark}, ${date}, ${formatTime(when)}`}
      />
    </Column>
  );
}
