import { getGlobalContainer, NOTIFICATION_TYPES } from '@ql/core/container';
import { reportThrown } from '@ql/core/reporting';
import { device } from '@ql/platform/device';
import { notifications } from '@ql/platform/notifications';

const { AndroidNotificationChannelCreators, IOSNotificationCategory } = NOTIFICATION_TYPES;

/** A failure is only reported: nothing but the reminders of one feature depends on it. */
export async function setupNotificationChannelsAndGroups() {
  console.log('🚀 Setting up notification groups');
  const container = getGlobalContainer();
  const steps = device.isIOS
    ? [() => notifications.setCategories(container.getAll(IOSNotificationCategory))]
    : container.getAll(AndroidNotificationChannelCreators);
  await Promise.all(steps.map((step) => step().catch(reportThrown)));
}
