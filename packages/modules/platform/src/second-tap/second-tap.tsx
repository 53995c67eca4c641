import {
  View,
  type GestureResponderEvent,
  type HostInstance,
  type ReadOnlyElement,
} from 'react-native';

import { followsAnswer } from './answers';
import { secondTapRule } from './rule';
import type { SecondTapGuardInputs } from './types';

/** The screen or modal on which an element lies. */
const layerOf = (element: ReadOnlyElement | null): ReadOnlyElement | null =>
  !element || /Modal|Screen$/.test(element.tagName) ? element : layerOf(element.parentElement);

// No phone tells what lies at a point: what has been covered has another layer above it.
const { isSecondTap, forget } = secondTapRule<HostInstance>(({ control, x, y }, press) => {
  const { left, right, top, bottom } = control.getBoundingClientRect();
  const isInPlace = left <= x && x <= right && top <= y && y <= bottom;
  return isInPlace && layerOf(control) === layerOf(press.control);
});

const swallows = ({ nativeEvent, target: control }: GestureResponderEvent) => {
  const { timestamp: time, pageX: x, pageY: y } = nativeEvent;
  return followsAnswer() || isSecondTap({ time, x, y, control });
};

/** Asked before everything in it, modals included, but not for what phones draw and press themselves. */
export const SecondTapGuard = ({ children }: SecondTapGuardInputs) => (
  <View style={{ flex: 1 }} onStartShouldSetResponderCapture={swallows} onTouchCancel={forget}>
    {children}
  </View>
);
