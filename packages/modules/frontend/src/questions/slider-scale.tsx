import type { ScaleType } from '@ql/domain/questions';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { Bold, Text } from '../widgets';
import type { PointOnScaleLook } from './response-looks';
import { ScaleGradient } from './scale-gradient';

const Face = styled(
  View,
  { position: 'absolute', inset: -2, borderWidth: 0.5, borderRadius: 45, overflow: 'hidden' },
  (_, { sliderQuestion }) => ({
    borderColor: sliderQuestion.borderColor,
    backgroundColor: sliderQuestion.backgroundColor,
  }),
);

interface ScaleProps {
  readonly scaleType: ScaleType | undefined;
  readonly look: PointOnScaleLook | undefined;
  /** From the maximum to the minimum. */
  readonly direction: 'down' | 'left';
}

function Colours({ scaleType = 'None', look, direction }: ScaleProps) {
  const { gradientColors, gradientStops } = useTheme().sliderQuestion;
  if (look?.gradient) return <ScaleGradient {...look.gradient} direction={direction} />;
  if (scaleType === 'None') return null;
  const colors =
    scaleType === 'LowIsPositiveHighIsNegative' ? gradientColors : gradientColors.toReversed();
  return <ScaleGradient colors={colors} stops={gradientStops} direction={direction} />;
}

/** The coloured scale under a slider. */
export const Scale = ({ children, ...look }: ScaleProps & { readonly children: ReactNode }) => (
  <View>
    <Face>
      <Colours {...look} />
    </Face>
    {children}
  </View>
);

export const ScaleText = styled(
  Text,
  { flexShrink: 1, textAlign: 'center' },
  (_, { assessment, primitives }) => ({
    ...primitives.font.size.large,
    color: assessment.color,
  }),
);

interface ExtentLabelProps {
  readonly text: string | undefined;
  readonly value: number;
  readonly hidesValue: boolean | undefined;
}

/** What one end of the scale means: "Not active at all (0)". */
export function ExtentLabel({ text, value, hidesValue }: ExtentLabelProps) {
  if (hidesValue) return <ScaleText adjustsFontSizeToFit>{text}</ScaleText>;
  const number = <Bold>{value}</Bold>;
  return (
    <ScaleText adjustsFontSizeToFit>
      {text === undefined ? (
        number
      ) : (
        <>
          {text} ({number})
        </>
      )}
    </ScaleText>
  );
}

const Pair = styled(View, { flexDirection: 'row' }, (_, { primitives }) => ({
  gap: primitives.spacing.large,
}));

interface ExtentLabelsProps {
  readonly low: ReactNode;
  readonly high: ReactNode;
}

/** Below a scale that lies: each end gets half of the width. */
export const ExtentLabels = ({ low, high }: ExtentLabelsProps) => (
  <Pair>
    <View style={{ flex: 1, alignItems: 'flex-start' }}>{low}</View>
    <View style={{ flex: 1, alignItems: 'flex-end' }}>{high}</View>
  </Pair>
);
