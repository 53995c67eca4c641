import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls back once the patient has returned. What it gives is called when something is opened. */
export function useReturn(onReturn: () => void) {
  const isFocused = useIsFocused();
  const isAway = useRef(false);
  const comeBack = useEffectEvent(() => {
    if (isAway.current) onReturn();
    isAway.current = false;
  });
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);
  return () => void (isAway.current = true);
}
