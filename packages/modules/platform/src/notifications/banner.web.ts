import { element } from '../dialogs/modal.web';
import type { LocalNotification } from './types';

const button = { padding: '10px', border: 'none', background: 'none', cursor: 'pointer' };

/** Shows a notification at the upper edge of the page; answers with what takes it away. */
export function showBanner(
  { title, body, buttons }: LocalNotification,
  press: (actionId?: string) => void,
): () => void {
  const banner = element('div', {
    position: 'fixed',
    inset: '10px 10px auto',
    boxSizing: 'border-box',
    width: 'auto',
    padding: '10px',
    border: 'none',
    borderRadius: '14px',
    boxShadow: '0 2px 12px #0004',
    background: 'white',
    font: '0.9375rem "DM Sans", sans-serif',
  });
  banner.role = 'alert';
  banner.popover = 'manual';

  const text = element('button', { ...button, width: '100%', textAlign: 'left' });
  text.append(element('strong', { display: 'block', fontFamily: 'DMSans-Bold' }, title), body);
  text.onclick = () => press();
  banner.append(text);

  for (const action of buttons?.actions ?? []) {
    const made = element('button', { ...button, color: '#5000A2' }, action.title);
    made.onclick = () => press(action.id);
    banner.append(made);
  }

  document.body.append(banner);
  banner.showPopover();
  return () => banner.remove();
}
