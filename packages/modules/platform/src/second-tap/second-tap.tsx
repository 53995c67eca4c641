import {
  View,
  type GestureResponderEvent,
  type HostInstance,
  type ReadOnlyElement,
} from 'react-native';

import { followsAnswer } from './answers';
import { noteFinger } from './openings';
import { isOnSheet, secondTapRule } from './rule';
import type { SecondTapGuardInputs } from './types';

/** The screen or modal on which an element lies. */
const layerOf = (element: ReadOnlyElement | null): ReadOnlyElement | null =>
  !element || /Modal|Screen$/.test(element.tagName) ? element : layerOf(element.parentElement);

/** Small controls take what lands beside them, too. */
function distanceFrom(control: HostInstance, x: number, y: number): number {
  const { left, right, top, bottom } = control.getBoundingClientRect();
  return Math.hypot(Math.max(left - x, 0, x - right), Math.max(top - y, 0, y - bottom));
}

interface Touched {
  readonly element: HostInstance;
  readonly distance: number;
}

// No phone tells what lies at a point: what has been covered has another layer above it.
const { isSecondTap, forget } = secondTapRule<Touched>(({ control, x, y }, press) => {
  const isInPlace = distanceFrom(control.element, x, y) <= control.distance;
  return isInPlace && layerOf(control.element) === layerOf(press.control.element);
});

const swallows = ({ nativeEvent, target: element }: GestureResponderEvent) => {
  const { timestamp: time, pageX: x, pageY: y } = nativeEvent;
  const control = { element, distance: distanceFrom(element, x, y) };
  noteFinger(time);
  return followsAnswer() || (!isOnSheet(element) && isSecondTap({ time, x, y, control }));
};

/** Asked before everything in it, modals included, but not for what phones draw and press themselves. */
export const SecondTapGuard = ({ children }: SecondTapGuardInputs) => (
  <View style={{ flex: 1 }} onStartShouldSetResponderCapture={swallows} onTouchCancel={forget}>
    {children}
  </View>
);
