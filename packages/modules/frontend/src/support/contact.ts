import { appSupportInfo, mailTo } from '@ql/application/support';
import type { User } from '@ql/domain/people';
import { clipboard } from '@ql/platform/clipboard';
import { device } from '@ql/platform/device';
import { alert } from '@ql/platform/dialogs';
import type { DeviceInformation } from '@ql/state/app-info';

interface Application {
  readonly appInfo: { readonly name: string; readonly version: string };
  readonly deviceInfo: DeviceInformation;
}

interface SupportRequest extends Application {
  readonly user?: User | null;
  readonly supportEmailAddress: string;
}

interface Feedback extends Application {
  readonly feedbackEmailAddress: string;
}

const systemName = () => (device.isIOS ? 'ios' : 'android');

export async function emailSupport({
  appInfo,
  deviceInfo,
  user,
  supportEmailAddress,
}: SupportRequest) {
  await mailTo(
    supportEmailAddress,
    `Tech Support - ${appInfo.name} - ${systemName()} - ${appInfo.version}`,
    await appSupportInfo(appInfo, deviceInfo, user),
  );
}

export async function emailFeedback({ appInfo, deviceInfo, feedbackEmailAddress }: Feedback) {
  const { os, installationId, fontScale, brand, deviceId, manufacturer, model } = deviceInfo;
  const body = [
    '',
    '',
    '------',
    `OS: ${os.name} - ${os.version}`,
    `Installation ID: ${installationId ?? 'unknown'}`,
    `Font Scale: ${fontScale}`,
    '',
    `Device Brand: ${brand}`,
    `Device ID: ${deviceId ?? 'unknown'}`,
    `Device Manufacturer: ${manufacturer ?? 'unknown'}`,
    `Device Model: ${model}`,
    '',
    '------',
  ].join('\n');
  const subject = `Feedback about ${appInfo.name} (${systemName()} - ${appInfo.version})`;
  await mailTo(feedbackEmailAddress, subject, body);
}

export async function alertForInstallationId(installationId = 'unknown') {
  const copy = { title: 'Copy to clipboard' };
  const pressed = await alert(
    `Your installation ID is: ${installationId}`,
    'This will help us to diagnose any issues if they should occur.',
    [copy, { title: 'OK' }],
  );
  if (pressed === copy) await clipboard.copy(`Installation ID: ${installationId}`);
}
