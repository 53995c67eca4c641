import { useEffect } from 'react';

import { noteFinger } from './openings';
import { isOnSheet, secondTapRule } from './rule';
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

/** A label and the control that it lies around are one: a mouse may go from one to the other. */
const controlAt = (target: EventTarget | null) =>
  target instanceof Element
    ? (target.closest('label') ?? target.closest('a, button, input, select, textarea, [tabindex]'))
    : null;

interface Press {
  readonly down: PointerEvent;
  readonly control: Element | null;
  readonly isSecondTap: boolean;
}

const isByTouch = ({ down }: Press) => down.pointerType === 'touch';

function guard() {
  const { isSecondTap, forget } = secondTapRule<Element>(({ control, x, y }) =>
    control.contains(document.elementFromPoint(x, y)),
  );
  /** The latest first. On a busy page the next finger is down before the first one clicks. */
  let presses: readonly Press[] = [];

  const judge = (down: PointerEvent) => {
    // The finger's own time, whatever the page was busy with.
    const { timeStamp: time, clientX: x, clientY: y, pointerId, target } = down;
    if (!(target instanceof Element)) return;
    const control = controlAt(target);
    const press = {
      down,
      control,
      isSecondTap: !isOnSheet(target) && isSecondTap({ time, x, y, control: control ?? target }),
    };
    const others = presses.filter((other) => other.down.pointerId !== pointerId);
    // Not all of them click.
    presses = [press, ...others].slice(0, 20);
  };

  const pressesOf = (event: UIEvent) => {
    if (event instanceof PointerEvent) {
      return presses.filter(({ down }) => down.pointerId === event.pointerId);
    }
    const latest = presses.slice(0, 1);
    if (!(event instanceof MouseEvent && latest.some(isByTouch))) return latest;
    // The browser makes these of a touch, and doesn't say of which. A finger moves a little before it leaves.
    const { clientX: x, clientY: y } = event;
    return presses.filter(
      (press) =>
        isByTouch(press) && Math.hypot(x - press.down.clientX, y - press.down.clientY) < 20,
    );
  };

  const swallow = (event: UIEvent) => {
    const isClick = event.type === 'click';
    // Keys and screen readers click without a press.
    const own = isClick && event.detail === 0 ? [] : pressesOf(event);
    if (isClick) {
      noteFinger(own[0]?.down.timeStamp);
      presses = presses.filter((press) => !own.includes(press));
    }
    const control = controlAt(event.target);
    const isMeant = (press: Press) => {
      // By then something else may lie there. A mouse may be let go anywhere.
      const isLate = isClick || (isByTouch(press) && event.type.startsWith('mouse'));
      return !press.isSecondTap && (!isLate || !control || control === press.control);
    };
    if (own.length === 0 || own.some(isMeant)) return;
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
