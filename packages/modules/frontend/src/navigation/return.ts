import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls back when the patient has returned from what was opened here. The answer is to be called at the opening. */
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
