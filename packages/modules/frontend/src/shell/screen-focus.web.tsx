import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { ScreenFocusInputs } from './screen-focus';

const style = { display: 'contents' } as const;

/** Whoever closes a screen by keyboard goes on at the button that opened it. */
export function ScreenFocus({ children }: ScreenFocusInputs) {
  const latest = useRef<HTMLElement>(null);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useEffect(() => {
    const isLost = document.activeElement === document.body;
    if (isFocused && isLost) latest.current?.focus({ preventScroll: true });
  }, [isFocused]);
  return (
    <div
      style={style}
      onFocus={({ target }) => void (latest.current = target)}
      onBlur={({ relatedTarget }) => {
        // To the header or the tabs; what has opened above may take it too.
        if (relatedTarget && navigation.isFocused()) latest.current = null;
      }}
    >
      {children}
    </div>
  );
}
