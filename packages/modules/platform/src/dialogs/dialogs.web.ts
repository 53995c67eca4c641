import { element, showModal } from './modal.web';
import { defaultButtons, type Alert } from './types';

export const alert: Alert = async (title, message, buttons) => {
  const text = element('p', { whiteSpace: 'pre-line', overflowWrap: 'anywhere' }, message);
  const pressed = await showModal(title, text, buttons ?? defaultButtons);
  return buttons?.find((button) => button === pressed);
};
