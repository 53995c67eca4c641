import { SECOND_TAP_MS } from '@ql/platform/second-tap';
import { useRef } from 'react';
import type { PressableProps, Role, TextProps } from 'react-native';

export const isAnswer = (role: Role | undefined) => role === 'checkbox' || role === 'radio';

/** The second tap of a trembling hand takes no answer back. */
export function useSteadyPress(
  role: Role | undefined,
  onPress: PressableProps['onPress'],
): TextProps['onPress'] {
  const latest = useRef(-Infinity);
  if (!onPress || !isAnswer(role)) return onPress ?? undefined;
  return (event) => {
    // Of a phone, the event around it tells when it was heard, which may be late. After a key,
    // browsers hand over the inner one alone.
    const time = event.nativeEvent?.timestamp || event.timeStamp;
    const isSecond = Math.abs(time - latest.current) < SECOND_TAP_MS;
    latest.current = time;
    if (!isSecond) onPress(event);
  };
}
