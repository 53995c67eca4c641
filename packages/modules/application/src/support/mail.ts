import { reportThrown } from '@ql/core/reporting';
import { clipboard } from '@ql/platform/clipboard';
import { alert } from '@ql/platform/dialogs';
import { links } from '@ql/platform/links';

const normaliseLineBreaks = (text: string) => text.replace(/\r?\n/g, '\r\n');

const advice = (address: string) =>
  [
    'Please make sure your mail app is set up on your device and try again.',
    '',
    'Alternatively, you can manually send the email to ',
    address,
  ].join('\r\n');

/** Opens the mail application with a new e-mail, or tells the patient that it can't be opened. */
export async function mailTo(address: string, subject = '', body = ''): Promise<boolean> {
  const text = encodeURIComponent(normaliseLineBreaks(body));
  try {
    await links.open(`mailto:${address}?subject=${encodeURIComponent(subject)}&body=${text}`);
    return true;
  } catch (error) {
    reportThrown(error);
  }
  const copy = { title: 'Copy email address' };
  const pressed = await alert("Sorry, we couldn't open your mail app.", advice(address), [
    copy,
    { title: 'Cancel', style: 'cancel' },
  ]);
  if (pressed === copy) await clipboard.copy(address);
  return false;
}
