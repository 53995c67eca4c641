import { device } from '../device';
import type { AlertButton } from './types';

const looks = {
  default: { background: '#1E0673', color: 'white', border: 'none' },
  cancel: { background: 'white', color: '#1E0673', border: '1px solid #8d8d8d' },
  destructive: { background: '#FF3345', color: 'white', border: 'none' },
};

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  style: Partial<CSSStyleDeclaration>,
  text = '',
): HTMLElementTagNameMap[Tag] {
  const made = document.createElement(tag);
  Object.assign(made.style, { font: 'inherit', margin: '0' }, style);
  made.textContent = text;
  return made;
}

function buttonElement({ title, style }: AlertButton, place: number, all: readonly unknown[]) {
  const flex = all.length > 2 ? '1 0 100%' : '1 1 max(40%, 6rem)';
  const shape = { flex, minHeight: '45px', padding: '10px', borderRadius: '10px' };
  const button = element('button', { ...shape, ...looks[style ?? 'default'] }, title);
  button.value = String(place);
  if (style === 'cancel') {
    // No submit button: Enter in a field must not press it, and it needs no valid field.
    button.type = 'button';
    button.onclick = () => button.closest('dialog')?.close(button.value);
  }
  return button;
}

/**
 * Shows a dialog outside the component tree, above every other one. Answers with the pressed
 * button, or with nothing after Escape. A field in the body has to be valid first.
 */
export function showModal<Button extends AlertButton>(
  title: string,
  body: HTMLElement,
  buttons: readonly Button[],
  signal?: AbortSignal,
): Promise<Button | undefined> {
  const dialog = element('dialog', {
    width: 'min(20rem, 100vw - 30px)',
    // Browsers keep a margin that grows with the text.
    maxWidth: 'none',
    maxHeight: 'calc(100% - 30px)',
    boxSizing: 'border-box',
    margin: 'auto',
    padding: '20px 20px 0',
    border: 'none',
    borderRadius: '14px',
    font: '0.9375rem "DM Sans", sans-serif',
    color: '#343332',
  });
  dialog.role = 'alertdialog';
  dialog.setAttribute('aria-label', title);
  const form = element('form', { display: 'flex', flexDirection: 'column', gap: '15px' });
  form.method = 'dialog';
  const row = element('div', {
    display: 'flex',
    flexWrap: 'wrap',
    gap: '10px',
    bottom: '0',
    margin: '-10px -20px 0',
    padding: '10px 20px 20px',
    backgroundColor: 'white',
  });
  row.append(...buttons.map(buttonElement));
  const heading = { fontFamily: 'DMSans-Bold, sans-serif', fontSize: '1.0625rem' };
  form.append(element('h2', heading, title), body, row);
  dialog.append(form);
  document.body.append(dialog);
  // A modal below this one would close at the release of the same Escape key.
  dialog.addEventListener('cancel', () =>
    addEventListener('keyup', (event) => event.stopPropagation(), { capture: true, once: true }),
  );
  dialog.showModal();
  // The focused button may have brought the end of a long text into view.
  dialog.scrollTop = 0;
  const arrange = () => {
    const { scrollHeight, scrollTop, clientHeight } = dialog;
    const threeLines = 60 * device.fontScale();
    // The text scrolls below the buttons, unless they leave it too little room.
    row.style.position = clientHeight - row.offsetHeight < threeLines ? 'static' : 'sticky';
    const hasMore = scrollHeight - scrollTop - clientHeight > 1;
    row.style.boxShadow = hasMore ? '0 -4px 8px -4px #0008' : '';
  };
  new ResizeObserver(arrange).observe(dialog);
  dialog.addEventListener('scroll', arrange);
  signal?.addEventListener('abort', () => dialog.close());
  return new Promise((resolve) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(buttons[Number.parseInt(dialog.returnValue)]);
    });
  });
}
