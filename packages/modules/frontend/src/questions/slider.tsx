import type { PointOnScaleQuestionResponseModel } from '@ql/domain/questions';
import { Slider, type SliderInputs } from '@ql/platform/slider';
import { useState } from 'react';
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { styled, useTheme } from '../theme';
import type { AnswerViewProps } from './answer-view-props';
import { useQuestionName } from './question-name';
import type { PointOnScaleLook } from './response-looks';
import { ExtentLabel, ExtentLabels, Scale, ScaleText } from './slider-scale';

interface SliderViewProps extends Pick<
  PointOnScaleQuestionResponseModel,
  'minimum' | 'maximum' | 'stepAmount' | 'minimumText' | 'maximumText' | 'scaleType' | 'response'
> {
  readonly look?: PointOnScaleLook | undefined;
  /** The way to an answer: called once for each slide. */
  readonly onSliderComplete: (value: number) => void;
  readonly setScrollingEnabled?: SliderInputs['setScrollingEnabled'];
  readonly style?: StyleProp<ViewStyle>;
}

/** Follows the thumb, and every new answer. */
function useShownValue(response: number | undefined) {
  const [shown, setShown] = useState({ value: response, response });
  if (shown.response !== response) setShown({ value: response, response });
  return [shown.value, (value = response) => setShown({ value, response })] as const;
}

const decimalsOf = (step: number) => String(step).split('.')[1]?.length ?? 0;

/** Longer ones have no room beside the scale in the largest font. */
const LONGEST_LARGE_TEXT = 5;

const Column = styled(View, { alignItems: 'center' }, (_, { primitives }) => ({
  gap: primitives.spacing.small,
}));

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

function SliderView({
  direction,
  length,
  ...inputs
}: SliderViewProps & Pick<SliderInputs, 'direction' | 'length'>) {
  const { minimum, maximum, stepAmount, look, onSliderComplete } = inputs;
  const { size } = useTheme().primitives.font;
  const name = useQuestionName();
  const [value, setValue] = useShownValue(inputs.response);

  const format = look?.selectedValueFormatter ?? ((shown) => shown.toFixed(decimalsOf(stepAmount)));
  const text = value === undefined ? 'Please select' : format(value);
  const fontSize = text.length <= LONGEST_LARGE_TEXT ? size.largest : size.large;

  const shownValue = (
    <ScaleText
      // A screen reader hears it as the value of the slider.
      aria-hidden
      style={value === undefined ? [size.default, { opacity: 0.8 }] : fontSize}
    >
      {text}
    </ScaleText>
  );
  const slider = (
    <Scale
      scaleType={inputs.scaleType}
      look={look}
      direction={direction === 'vertical' ? 'down' : 'left'}
    >
      <Slider
        direction={direction}
        length={length}
        minimum={minimum}
        maximum={maximum}
        step={stepAmount}
        value={value ?? minimum}
        accessibilityLabel={name}
        valueText={text}
        onValueChange={setValue}
        onSlidingComplete={(chosen) => {
          setValue(chosen);
          onSliderComplete(chosen);
        }}
        onSlidingUndone={() => setValue()}
        setScrollingEnabled={inputs.setScrollingEnabled}
      />
    </Scale>
  );
  const hidesValue = look?.hideValuesInExtentLabels;
  const lowEnd = <ExtentLabel text={inputs.minimumText} value={minimum} hidesValue={hidesValue} />;
  const highEnd = <ExtentLabel text={inputs.maximumText} value={maximum} hidesValue={hidesValue} />;

  if (direction === 'horizontal') {
    return (
      <Column style={inputs.style}>
        {shownValue}
        {slider}
        <View style={{ width: length }}>
          <ExtentLabels low={lowEnd} high={highEnd} />
        </View>
      </Column>
    );
  }
  return (
    <Column style={inputs.style}>
      {highEnd}
      <Row style={{ width: '100%' }}>
        <View style={{ flex: 1 }}>{shownValue}</View>
        {slider}
        <View style={{ flex: 1 }} />
      </Row>
      {lowEnd}
    </Column>
  );
}

const VerticalSliderView = (inputs: SliderViewProps) => (
  <SliderView {...inputs} direction="vertical" length={200} />
);

/** Wide windows show forms on cards, which are narrower. */
const LONGEST = 600;

function HorizontalSliderView(inputs: SliderViewProps) {
  const { width } = useWindowDimensions();
  return <SliderView {...inputs} direction="horizontal" length={Math.min(width * 0.9, LONGEST)} />;
}

const nearestOf = (choices: readonly number[], value: number) =>
  choices.reduce((nearest, choice) =>
    Math.abs(choice - value) < Math.abs(nearest - value) ? choice : nearest,
  );

export function SliderQuestionResponseView({
  respond,
  choices,
  displayMode,
  look,
  ...scale
}: AnswerViewProps<PointOnScaleQuestionResponseModel, PointOnScaleLook>) {
  const orientation =
    look?.sliderOrientation ?? (displayMode === 'Inline' ? 'horizontal' : 'vertical');
  const Oriented = orientation === 'horizontal' ? HorizontalSliderView : VerticalSliderView;
  return (
    <Oriented
      {...scale}
      look={look}
      // A phone reports values a hair beside the choice.
      onSliderComplete={(value) => respond(nearestOf(choices, value))}
    />
  );
}
