import { alert } from './dialogs';
import type { AlertButton } from './types';

/** Whether the patient agrees; putting the question away is a no. */
export const isConfirmed = async (
  title: string,
  message: string,
  agree: AlertButton,
  refuse = 'Cancel',
) => (await alert(title, message, [{ title: refuse, style: 'cancel' }, agree])) === agree;
