import { reportThrown } from '@ql/core/reporting';
import { alert } from '@ql/platform/dialogs';

import { getNavigationContainerRef, vesk } from '../navigation';

const contactSupport = { title: 'Contact support' };

/** Offers the way to support beside the alert's own text. */
export async function alertWithSupport(title: string, text: string) {
  const pressed = await alert(title, text, [{ title: 'Cancel', style: 'cancel' }, contactSupport]);
  if (pressed === contactSupport) {
    vesk(getNavigationContainerRef()).push('Common_ContactTechSupport');
  }
}

/** Nobody waits for the patient's answer. */
export const showUnexpectedErrorDialog = () =>
  void alertWithSupport(
    'Sorry, something went wrong.',
    "Please restart the app and try again. If it still doesn't work, please contact our support team.",
  ).catch(reportThrown);
