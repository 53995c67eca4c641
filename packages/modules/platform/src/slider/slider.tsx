import NativeSlider from '@react-native-community/slider';
import { useState } from 'react';
import {
  Platform,
  View,
  type AccessibilityActionEvent,
  type GestureResponderEvent,
  type NativeTouchEvent,
} from 'react-native';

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

/** iPhones tell at once of all fingers that move or leave together. */
const ofEachFinger =
  (tell: (finger: NativeTouchEvent) => void) =>
  ({ nativeEvent }: GestureResponderEvent) => {
    for (const finger of nativeEvent.changedTouches) tell(finger);
  };

export function Slider(inputs: SliderInputs) {
  const { minimum, maximum, step, value } = inputs;
  const { box, track } = layoutOf(inputs, inputs.length - OVERHANG);
  const [undone, setUndone] = useState(0);
  const slides = useSlides({
    ...inputs,
    onSlidingUndone: () => {
      inputs.onSlidingUndone();
      setUndone(undone + 1);
    },
  });
  const act = (name: string) => {
    const chosen = value + step * (stepsOf[name] ?? 0);
    slides.change(Math.max(minimum, Math.min(chosen, maximum)));
  };
  return (
    // The native slider takes no answer where its thumb lies already, and has no name on iOS.
    <View
      style={box}
      accessible
      // iOS knows no other word for it.
      accessibilityRole="adjustable"
      accessibilityLabel={inputs.accessibilityLabel}
      accessibilityValue={{ text: inputs.valueText }}
      accessibilityActions={accessibilityActions}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        act(nativeEvent.actionName)
      }
      // How iOS tells of "activate".
      onAccessibilityTap={() => act('activate')}
      onTouchStart={({ nativeEvent }) => slides.touch(...nativeEvent.changedTouches)}
      onTouchMove={ofEachFinger(slides.move)}
      onTouchEnd={ofEachFinger(slides.leave)}
      onTouchCancel={ofEachFinger((finger) => slides.leave(finger, true))}
    >
      <NativeSlider
        // The thumb would stay where the finger has left it.
        key={undone}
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
