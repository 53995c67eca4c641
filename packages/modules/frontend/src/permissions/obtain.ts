import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { reportThrown } from '@ql/core/reporting';
import { device } from '@ql/platform/device';
import { alert, isConfirmed } from '@ql/platform/dialogs';
import { links } from '@ql/platform/links';
import { permissions } from '@ql/platform/permissions';

import { showUnexpectedErrorDialog } from '../support/unexpected-error';

type PermissionName = keyof typeof permissions;

interface PermissionTexts {
  /** What the settings of the phone call it. */
  readonly name: string;
  readonly title: string;
  readonly reason: string;
  readonly unavailable: string;
}

const texts: Readonly<Record<PermissionName, PermissionTexts>> = {
  camera: {
    name: 'Camera',
    title: 'Camera permission',
    reason: 'In order to take a photo, we need your permission to access the camera.',
    unavailable: 'Sorry, we cannot open your camera',
  },
  calendar: {
    name: 'Calendar',
    title: 'Calendar permission',
    reason:
      'In order to add appointments to your calendar, we need your permission to create calendar events.',
    unavailable: 'Sorry, we cannot open your calendar',
  },
};

function wayToSettings(name: string): string {
  const { appLabel } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  return device.isIOS
    ? `Please go to your Home screen, open the Settings app, find ${appLabel}, and turn on the ${name} switch.`
    : `Please go to your Home screen, open the Settings app.\n\nTap on Apps -> ${appLabel} -> Permissions -> ${name}`;
}

async function offerSettings(
  { name, title, reason }: PermissionTexts,
  beforeSettings: () => void = () => {},
) {
  const place = device.isIOS ? '' : `\n\nPermissions -> ${name}`;
  const text = `${reason}\n\nYou can give permission from the system settings.${place}`;
  if (!(await isConfirmed(title, text, { title: 'Go to Settings' }))) return;
  beforeSettings();
  try {
    await links.openSettings();
  } catch (error) {
    reportThrown(error);
    await alert("We couldn't open settings for you", wayToSettings(name));
  }
}

/**
 * Whether the patient allows it, who is asked where that is still open. Nobody waits for what they
 * do in the settings: they will press the button again.
 */
export async function obtainPermission(
  name: PermissionName,
  beforeSettings?: () => void,
): Promise<boolean> {
  const { status, request } = permissions[name];
  try {
    const before = await status();
    // Android calls a question that was merely closed a refusal for good, and shows none after a real one.
    const isAsked = before === 'denied' || (before === 'blocked' && !device.isIOS);
    const answer = isAsked ? await request() : before;
    // An iPhone asks once only: whoever has just refused there needs no second question.
    const isSettled = isAsked && device.isIOS;
    if (answer === 'blocked' && !isSettled) {
      offerSettings(texts[name], beforeSettings).catch(reportThrown);
    }
    if (answer === 'unavailable') void alert(texts[name].unavailable);
    return answer === 'granted';
  } catch (error) {
    reportThrown(error);
    showUnexpectedErrorDialog();
    return false;
  }
}
