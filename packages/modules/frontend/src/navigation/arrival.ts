import { boundClock } from '@ql/core/container';
import { appState } from '@ql/platform/app-state';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls back when the patient comes to the screen, and when they come back to the application with
 * it. Says how long they have been away, but for the first time.
 *
 * Not for a component made with `memo`: there React keeps the first inputs of an effect event.
 */
export function useArrival(onArrival: (millisecondsAway?: number) => void) {
  const navigation = useContext(NavigationContext);
  const lastSeen = useRef<number>(undefined);
  const see = useEffectEvent((isArrival: boolean) => {
    const now = boundClock().millis();
    if (isArrival) onArrival(lastSeen.current && now - lastSeen.current);
    lastSeen.current = now;
  });
  useEffect(() => {
    let isOnTop = false;
    const turn = (comesOnTop: boolean) => {
      if (comesOnTop !== isOnTop) see(comesOnTop);
      isOnTop = comesOnTop;
    };
    turn(navigation?.isFocused() ?? true);
    const listeners = [
      navigation?.addListener('focus', () => turn(true)),
      navigation?.addListener('blur', () => turn(false)),
      appState.onChange((isInFront) => isOnTop && see(isInFront)),
    ];
    return () => listeners.forEach((stopListening) => stopListening?.());
  }, [navigation]);
}
