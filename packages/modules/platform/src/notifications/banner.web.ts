import { element } from '../dialogs/modal.web';
import type { LocalNotification } from './types';

/** Of screens, with their "Back" and "Close". */
const HEADER = 64;

const top = { top: `${HEADER}px`, bottom: 'auto' };
const bottom = { top: 'auto', bottom: '0' };

const button = { padding: '10px', border: 'none', background: 'none', cursor: 'pointer' };

/** Shown banners, each below the one before. */
const stack = element('div', {
  position: 'fixed',
  inset: '0',
  boxSizing: 'border-box',
  width: 'auto',
  overflowY: 'auto',
  padding: '10px 10px 0',
  border: 'none',
  background: 'none',
  font: '0.9375rem "DM Sans", sans-serif',
  pointerEvents: 'none',
});
stack.popover = 'manual';

/** Leaves the field free in which somebody writes. */
function makeRoom() {
  Object.assign(stack.style, top, { maxHeight: `calc(100% - ${HEADER}px)` });
  const field = document.activeElement;
  if (!field?.matches('input, textarea')) return;
  const { top: upper, bottom: lower } = field.getBoundingClientRect();
  const banners = stack.getBoundingClientRect();
  if (upper >= banners.bottom || lower <= banners.top) return;
  const above = upper - HEADER;
  const below = innerHeight - lower;
  Object.assign(stack.style, above > below ? top : bottom, {
    maxHeight: `${Math.max(above, below)}px`,
  });
}

/** None moves away from under a finger: a press elsewhere counts once it is over. */
function follow({ type, target }: Event) {
  if (!(target instanceof Element) || stack.contains(target)) return;
  if (type !== 'focusin' || target.matches(':focus-visible')) makeRoom();
}

function dismissLast(event: KeyboardEvent) {
  // The browser's "Back" closes sheets by such an event.
  if (event.key !== 'Escape' || !event.isTrusted) return;
  const last = stack.lastElementChild?.querySelector<HTMLElement>('[value=dismiss]');
  // One thing at a time: a dialog, a reminder, then the sheet below.
  if (!last || document.querySelector('dialog[open]')) return;
  event.stopPropagation();
  if (event.type === 'keyup') last.click();
}

for (const type of ['focusin', 'input', 'click']) document.addEventListener(type, follow, true);
for (const type of ['keydown', 'keyup'] as const) {
  window.addEventListener(type, dismissLast, { capture: true });
}

interface Answers {
  readonly press: (actionId?: string) => void;
  readonly dismiss: () => void;
}

/** Shows a notification on the page; answers with what takes it away. */
export function showBanner(
  { title, body, buttons }: LocalNotification,
  { press, dismiss }: Answers,
): () => void {
  const banner = element('div', {
    display: 'flex',
    flexWrap: 'wrap',
    marginBottom: '10px',
    padding: '10px',
    borderRadius: '14px',
    boxShadow: '0 2px 12px #0004',
    background: 'white',
    pointerEvents: 'auto',
  });
  banner.role = 'alert';

  const text = element('button', { ...button, flex: '1 1 0', textAlign: 'left' });
  text.append(element('strong', { display: 'block', fontFamily: 'DMSans-Bold' }, title), body);
  text.onclick = () => press();
  const close = element('button', { ...button, minWidth: '44px', alignSelf: 'start' }, '✕');
  close.value = 'dismiss';
  close.ariaLabel = `Dismiss, ${title}`;
  close.onclick = dismiss;
  const row = element('div', { display: 'flex', flex: '1 0 100%' });
  row.append(text, close);
  banner.append(row);

  for (const action of buttons?.actions ?? []) {
    const made = element('button', { ...button, color: '#5000A2' }, action.title);
    made.onclick = () => press(action.id);
    banner.append(made);
  }

  stack.append(banner);
  document.body.append(stack);
  stack.showPopover();
  makeRoom();
  return () => banner.remove();
}
