import NativeSlider from '@react-native-community/slider';
import { Platform, View, type AccessibilityActionEvent } from 'react-native';

import thumb from './assessment_slider_thumb.png';
import { layoutOf, SLIDER_THICKNESS } from './layout';
import { useSlides } from './slides';
import type { SliderInputs } from './types';

const isAndroid = Platform.OS === 'android';

// On Android the thumb stands out at both ends of its way.
const OVERHANG = isAndroid ? 47 : 0;

/** How many steps a screen reader goes. */
const stepsOf: Readonly<Record<string, number>> = { increment: 1, decrement: -1, activate: 0 };

const accessibilityActions = Object.keys(stepsOf).map((name) => ({ name }));

export function Slider(inputs: SliderInputs) {
  const { minimum, maximum, step, value, onTouchStart, onTouchEnd } = inputs;
  const { box, track } = layoutOf(inputs, inputs.length - OVERHANG);
  const slides = useSlides(inputs);
  const act = (name: string) => {
    const chosen = value + step * (stepsOf[name] ?? 0);
    slides.change(Math.max(minimum, Math.min(chosen, maximum)));
  };
  return (
    // The native slider takes no answer where its thumb lies already, and has no name on iOS.
    <View
      style={box}
      accessible
      role="slider"
      accessibilityLabel={inputs.accessibilityLabel}
      accessibilityValue={{ text: inputs.valueText }}
      accessibilityActions={accessibilityActions}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        act(nativeEvent.actionName)
      }
      // How iOS tells of "activate".
      onAccessibilityTap={() => act('activate')}
      onTouchStart={onTouchStart}
      onTouchEnd={onTouchEnd}
      onTouchCancel={onTouchEnd}
    >
      <NativeSlider
        importantForAccessibility="no"
        minimumValue={minimum}
        maximumValue={maximum}
        step={step}
        value={value}
        tapToSeek
        thumbImage={thumb}
        thumbSize={SLIDER_THICKNESS}
        minimumTrackTintColor="transparent"
        maximumTrackTintColor="transparent"
        // Android measures it without its thumb, and touches end there: in a row it fills its box.
        style={[track, isAndroid && { flexDirection: 'row' }]}
        onSlidingStart={slides.start}
        onValueChange={slides.change}
        onSlidingComplete={slides.complete}
      />
    </View>
  );
}
