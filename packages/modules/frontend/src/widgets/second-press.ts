import { useRef } from 'react';
import type { PressableProps, Role } from 'react-native';

const SECOND_PRESS_MS = 400;

const answers: readonly (Role | undefined)[] = ['checkbox', 'radio'];

/** The second tap of a trembling hand takes no answer back. */
export function useSteadyPress({ role, onPress }: Pick<PressableProps, 'role' | 'onPress'>) {
  const latest = useRef(-Infinity);
  if (!onPress || !answers.includes(role)) return onPress;
  return (event: Parameters<typeof onPress>[0]) => {
    const isSecond = event.timeStamp - latest.current < SECOND_PRESS_MS;
    latest.current = event.timeStamp;
    if (!isSecond) onPress(event);
  };
}
