import { boundClock } from '@ql/core/container';
import { appState } from '@ql/platform/app-state';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls back when the patient comes to the screen, and when they come back to the application with
 * it. Says how long they have been away, but for the first time.
 */
export function useArrival(onArrival: (millisecondsAway?: number) => void) {
  const isFocused = useIsFocused();
  const lastSeen = useRef<number>(undefined);
  const see = useEffectEvent((isArrival: boolean) => {
    const now = boundClock().millis();
    if (isArrival) onArrival(lastSeen.current && now - lastSeen.current);
    lastSeen.current = now;
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    see(true);
    const stopListening = appState.onChange((isInFront) => see(isInFront));
    return () => {
      stopListening();
      see(false);
    };
  }, [isFocused]);
}
