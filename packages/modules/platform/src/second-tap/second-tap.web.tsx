import { useEffect } from 'react';

import { secondTapRule } from './rule';
import type { SecondTapGuardInputs } from './types';

/** All that comes of one press. */
const events = [
  'pointerdown',
  'touchstart',
  'mousedown',
  'pointerup',
  'touchend',
  'mouseup',
  'click',
] as const;

function guard() {
  const { isSecondTap, forget } = secondTapRule<Element>(({ control, x, y }) =>
    control.contains(document.elementFromPoint(x, y)),
  );
  let isSwallowing = false;

  const judge = ({ timeStamp: time, clientX: x, clientY: y, target }: PointerEvent) => {
    if (!(target instanceof Element)) return;
    const control = target.closest('a, button, input, [tabindex]') ?? target;
    // The finger's own time, whatever the page was busy with.
    isSwallowing = isSecondTap({ time, x, y, control });
  };

  const swallow = (event: UIEvent) => {
    // Keys and screen readers click without a press.
    if (!isSwallowing || (event.type === 'click' && event.detail === 0)) return;
    event.stopImmediatePropagation();
    event.preventDefault();
  };

  const listening = new AbortController();
  // Before everybody else. Without "passive" a browser lets nobody swallow a touch.
  const how = { capture: true, passive: false, signal: listening.signal };
  window.addEventListener('pointerdown', judge, how);
  window.addEventListener('pointercancel', forget, how);
  for (const event of events) window.addEventListener(event, swallow, how);
  return () => listening.abort();
}

export function SecondTapGuard({ children }: SecondTapGuardInputs) {
  useEffect(guard, []);
  return children;
}
