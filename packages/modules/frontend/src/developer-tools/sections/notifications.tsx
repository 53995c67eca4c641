import { notifications as service } from '@ql/platform/notifications';
import { push } from '@ql/platform/push';

import { useLoaded } from '../../widgets';
import type { Section } from '../tool';
import { ToolText } from '../widgets';
import { logScheduled, TestNotification } from './test-notification';

const areAlarmsAllowed = async () => (await service.settings()).areAlarmsAllowed;

function AlarmPermission() {
  const { value, error, isLoading } = useLoaded(areAlarmsAllowed);
  const status = isLoading ? 'loading...' : (error?.message ?? (value ? 'Enabled' : 'Disabled'));
  return (
    <ToolText withMarginBottom style={{ textAlign: 'center' }}>
      Alarm permission (snapshot): {status}
    </ToolText>
  );
}

export const notifications: Section = {
  title: '🔔 Notifications',
  rows: [
    { label: '🛜 Show OneSignal device state 🛜', read: push.describe },
    {
      label: '⚙️ Show device notification settings ⚙️',
      read: async () => (await service.settings()).told,
    },
    {
      label: '❓ Request notification permission ❓',
      async tool() {
        const text = (await service.askPermission()) ? 'Authorised' : 'Not authorised';
        return { title: 'Authorisation status', text };
      },
    },
    {
      label: '⚙️ Open notification settings ⚙️',
      needs: 'Android',
      tool: () => service.openSettings('notifications'),
    },
    {
      label: '🪫 Is battery optimisation enabled? 🔋',
      needs: 'Android',
      async tool() {
        const text = (await service.isBatteryOptimised()) ? 'Yes' : 'No';
        return { title: 'Battery optimisation enabled?', text };
      },
    },
    {
      label: '🪫 Open battery optimisation settings 🔋',
      needs: 'Android',
      tool: () => service.openSettings('battery'),
    },
    { label: '🔌 Show Power Manager info 🔌', needs: 'Android', read: service.powerManager },
    {
      label: '🔌 Open power manager settings 🔌',
      needs: 'Android',
      tool: () => service.openSettings('power manager'),
    },
    { Part: AlarmPermission, needs: 'Android' },
    {
      label: '⏰ Open alarm permission settings ⏰',
      needs: 'Android',
      tool: () => service.openSettings('alarms'),
    },
    { Part: TestNotification },
    {
      label: '📄 Log OS notifications 📄',
      async tool() {
        await logScheduled();
        return { title: 'See log for currently scheduled OS Notifications' };
      },
    },
    {
      label: '🗑️ Delete OS notifications 🗑️',
      async tool() {
        const scheduled = await service.scheduled();
        await service.cancel(scheduled.map(({ notification }) => notification.id));
        return { title: 'OS notifications cleared' };
      },
    },
  ],
};
