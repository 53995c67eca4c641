import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import type { Colour } from '../theme/brand-colors';
import { themePrimitives } from '../theme/primitives';
import { styled, useTheme } from '../theme/styled';
import { Text } from './text';

const { size } = themePrimitives.font;

const sizes = {
  Compact: { diameter: 45, score: size.small, context: size.smallest },
  Default: { diameter: 55, score: size.default, context: size.smaller },
  Large: { diameter: 100, score: size.largest, context: size.default },
};

export type ActivityResultIconSize = keyof typeof sizes;

interface ActivityCircleProps {
  /** Spoken in place of the texts that it shows, on iOS only within a row or a view that is `accessible`. */
  readonly accessibilityLabel?: string | undefined;
  readonly iconSize: ActivityResultIconSize;
  readonly backgroundColor?: Colour | undefined;
  /** Stands in capitals below the circle. */
  readonly title?: string | undefined;
}

const Column = styled(View, { alignItems: 'center' });

// Circles of both small sizes have their titles on one line.
const CircleBox = styled(
  View,
  { justifyContent: 'center' },
  ({ hasTitle }: { hasTitle: boolean }) => ({
    minHeight: hasTitle ? 60 : 50,
  }),
);

const Circle = styled(View, {
  aspectRatio: 1,
  borderRadius: 100,
  paddingHorizontal: 4,
  alignItems: 'center',
  justifyContent: 'center',
});

const Title = styled(
  Text,
  { textAlign: 'center', textTransform: 'uppercase' },
  (_, { activityScore, primitives }) => ({
    ...primitives.font.size.smallest,
    color: activityScore.scoreTitleColour,
  }),
);

/** What a completed activity is shown by. */
export function ActivityCircle({
  iconSize,
  backgroundColor,
  title,
  accessibilityLabel,
  children,
}: ActivityCircleProps & { readonly children: ReactNode }) {
  const { activityScore } = useTheme();
  return (
    // A box that only lays out has no name.
    <Column {...(accessibilityLabel && { collapsable: false, role: 'img', accessibilityLabel })}>
      <CircleBox hasTitle={title !== undefined}>
        <Circle
          style={{
            width: sizes[iconSize].diameter,
            backgroundColor: backgroundColor ?? activityScore.scoreBackgroundColour,
          }}
        >
          {children}
        </Circle>
      </CircleBox>
      {title !== undefined && (
        <Title numberOfLines={3} maxFontSizeMultiplier={1.5}>
          {title}
        </Title>
      )}
    </Column>
  );
}

const OneLine = styled(Text, { textAlign: 'center' }, (_, { activityScore }) => ({
  color: activityScore.scoreForegroundColour,
}));

const fitting = { numberOfLines: 1, adjustsFontSizeToFit: true, allowFontScaling: false };

interface ActivityResultIconProps extends ActivityCircleProps {
  readonly score: string;
  /** Stands below the score and a thin rule, as the highest possible score does. */
  readonly scoreContext?: string | undefined;
  readonly scoreTextStyle?: StyleProp<TextStyle>;
}

export function ActivityResultIcon({
  score,
  scoreContext,
  scoreTextStyle,
  ...circle
}: ActivityResultIconProps) {
  const { activityScore, primitives } = useTheme();
  const look = sizes[circle.iconSize];
  return (
    <ActivityCircle {...circle}>
      <OneLine {...fitting} style={[look.score, primitives.font.weight.bold, scoreTextStyle]}>
        {score}
      </OneLine>
      {scoreContext !== undefined && (
        <OneLine
          {...fitting}
          style={[
            look.context,
            {
              borderTopWidth: StyleSheet.hairlineWidth,
              borderTopColor: activityScore.scoreForegroundColour,
            },
          ]}
        >
          {scoreContext}
        </OneLine>
      )}
    </ActivityCircle>
  );
}
