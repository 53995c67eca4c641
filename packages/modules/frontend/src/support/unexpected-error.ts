import { reportThrown } from '@ql/core/reporting';
import { isConfirmed } from '@ql/platform/dialogs';

import { getNavigationContainerRef, routing } from '../navigation';

/** Offers the way to support beside the alert's own text. */
export async function alertWithSupport(title: string, text: string) {
  if (await isConfirmed(title, text, { title: 'Contact support' })) {
    routing(getNavigationContainerRef()).push('Common_ContactTechSupport');
  }
}

/** Nobody waits for the patient's answer. */
export const showUnexpectedErrorDialog = () =>
  void alertWithSupport(
    'Sorry, something went wrong.',
    "Please restart the app and try again. If it still doesn't work, please contact our support team.",
  ).catch(reportThrown);
