import type { PointOnScaleQuestion } from '@ql/domain/questions';
import { View } from 'react-native';

import { IconPOSPin } from '../drawings';
import { styled } from '../theme';
import { Bold } from '../widgets';
import type { PointOnScaleLook } from './response-looks';
import { ExtentLabel, ExtentLabels, Scale } from './slider-scale';

const LONGEST_TEXT_ON_PIN = 5;

const Area = styled(View, {}, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
  paddingHorizontal: spacing.large,
}));

const MARKER_WIDTH = 100;

/** Stands on the scale with the middle of its lower end. */
const Marker = styled(View, {
  position: 'absolute',
  bottom: 0,
  width: MARKER_WIDTH,
  marginLeft: -MARKER_WIDTH / 2,
  alignItems: 'center',
});

const OnPin = styled(
  Bold,
  { position: 'absolute', top: 10, width: 50, textAlign: 'center' },
  (_, { text, primitives }) => ({
    ...primitives.font.size.default,
    color: text.defaultColor,
  }),
);

const AbovePin = styled(Bold, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

interface GivenPointInputs {
  readonly question: PointOnScaleQuestion;
  readonly value: number;
  readonly look: PointOnScaleLook | undefined;
}

/** The answer as a pin on its scale. */
export function GivenPoint({ question, value, look }: GivenPointInputs) {
  const { minimum, maximum, minimumText, maximumText, scaleType } = question;
  const text = look?.selectedValueFormatter?.(value) ?? String(value);
  const isLong = text.length > LONGEST_TEXT_ON_PIN;
  const place = (100 * (value - minimum)) / (maximum - minimum);
  const hidesValue = look?.hideValuesInExtentLabels;
  return (
    <Area>
      <View accessible role="img" aria-label={text} style={{ paddingTop: isLong ? 70 : 50 }}>
        <Scale scaleType={scaleType} look={look} direction="left">
          <View style={{ height: 8 }} />
        </Scale>
        <Marker style={{ left: `${place}%` }}>
          {isLong && (
            <AbovePin numberOfLines={2} adjustsFontSizeToFit allowFontScaling={false}>
              {text}
            </AbovePin>
          )}
          <IconPOSPin
            width={isLong ? 26 : 50}
            height={isLong ? 26 : 50}
            outlineColor="black"
            outlineWidth={isLong ? 5 : 3}
          />
          {!isLong && <OnPin allowFontScaling={false}>{text}</OnPin>}
        </Marker>
      </View>
      <ExtentLabels
        low={<ExtentLabel text={minimumText} value={minimum} hidesValue={hidesValue} />}
        high={<ExtentLabel text={maximumText} value={maximum} hidesValue={hidesValue} />}
      />
    </Area>
  );
}
