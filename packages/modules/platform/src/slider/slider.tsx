import NativeSlider from '@react-native-community/slider';
import { Platform, View } from 'react-native';

import thumb from './assessment_slider_thumb.png';
import { layoutOf, SLIDER_THICKNESS } from './layout';
import { useSlides } from './slides';
import type { SliderInputs } from './types';

// On Android the thumb stands out at both ends of its way.
const OVERHANG = Platform.OS === 'android' ? 47 : 0;

export function Slider(inputs: SliderInputs) {
  const { onTouchStart, onTouchEnd } = inputs;
  const { box, track } = layoutOf(inputs, inputs.length - OVERHANG);
  const slides = useSlides(inputs);
  return (
    <View
      style={box}
      onTouchStart={onTouchStart}
      onTouchEnd={onTouchEnd}
      onTouchCancel={onTouchEnd}
    >
      <NativeSlider
        accessibilityLabel={inputs.accessibilityLabel}
        accessibilityValue={{ text: inputs.valueText }}
        minimumValue={inputs.minimum}
        maximumValue={inputs.maximum}
        step={inputs.step}
        value={inputs.value}
        tapToSeek
        thumbImage={thumb}
        thumbSize={SLIDER_THICKNESS}
        minimumTrackTintColor="transparent"
        maximumTrackTintColor="transparent"
        style={track}
        onSlidingStart={slides.start}
        onValueChange={slides.change}
        onSlidingComplete={slides.complete}
      />
    </View>
  );
}
