import { SECOND_TAP_MS } from '@ql/platform/second-tap';
import { useRef } from 'react';
import type { PressableProps, Role, TextProps } from 'react-native';

const steady: readonly (Role | undefined)[] = ['checkbox', 'radio'];

/** The second tap of a trembling hand takes no answer back. */
export function useSteadyPress(
  role: Role | undefined,
  onPress: PressableProps['onPress'],
): TextProps['onPress'] {
  const latest = useRef(-Infinity);
  if (!onPress || !steady.includes(role)) return onPress ?? undefined;
  return (event) => {
    const isSecond = event.timeStamp - latest.current < SECOND_TAP_MS;
    latest.current = event.timeStamp;
    if (!isSecond) onPress(event);
  };
}
