import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';

import type { WebViewInputs } from './types';

/** Fills the box around it. */
export function WebView({ ref, address, title, onMessage }: WebViewInputs) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(address);

  useImperativeHandle(
    ref,
    () => ({ send: (text) => frame.current?.contentWindow?.postMessage(text, origin) }),
    [origin],
  );

  const hear = useEffectEvent((event: MessageEvent<unknown>) => {
    if (event.source !== frame.current?.contentWindow || event.origin !== origin) return;
    if (typeof event.data === 'string') onMessage(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <iframe
      ref={frame}
      src={address}
      title={title}
      allow="autoplay; fullscreen"
      style={{ position: 'absolute', width: '100%', height: '100%', border: 0 }}
    />
  );
}
