import { alert } from './dialogs';
import type { AlertButton } from './types';

const asked = new Set<string>();

/** Whether the patient agrees; putting the question away is a no. So is asking it twice at once. */
export async function isConfirmed(
  title: string,
  message: string,
  agree: AlertButton,
  refuse = 'Cancel',
) {
  const question = `${title}\n${message}`;
  if (asked.has(question)) return false;
  asked.add(question);
  try {
    return (await alert(title, message, [{ title: refuse, style: 'cancel' }, agree])) === agree;
  } finally {
    asked.delete(question);
  }
}
