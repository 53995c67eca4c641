import { createLocalNotification, dueAt } from '@ql/application/notifications';
import { LocalDateTime, type Clock } from '@ql/core/dates';
import { Choice, MultipleChoiceQuestion, type QuestionResponse } from '@ql/domain/questions';
import { device } from '@ql/platform/device';
import { notifications, type Alarm } from '@ql/platform/notifications';
import { random } from '@ql/platform/random';
import { useState } from 'react';

import { MultipleChoiceLook, QuestionViewInline } from '../../questions';
import type { Run } from '../tool';
import { ToolButton } from '../widgets';

const alarms: Readonly<Record<Alarm, string>> = {
  SET: 'AlarmManager: AlarmType.SET',
  SET_AND_ALLOW_WHILE_IDLE: 'AlarmManager: AlarmType.SET_AND_ALLOW_WHILE_IDLE ',
  SET_EXACT: 'AlarmManager: AlarmType.SET_EXACT',
  SET_EXACT_AND_ALLOW_WHILE_IDLE: 'AlarmManager: AlarmType.SET_EXACT_AND_ALLOW_WHILE_IDLE',
  SET_ALARM_CLOCK: 'AlarmManager: AlarmType.SET_ALARM_CLOCK',
};

const isAlarm = (value: unknown): value is Alarm => typeof value === 'string' && value in alarms;

const method = new MultipleChoiceQuestion(
  'ALARM_MANAGER_QUESTION',
  'How to schedule immediate OS notification?',
  [
    new Choice('WorkManager', 'WorkManager'),
    ...Object.entries(alarms).map(([alarm, label]) => new Choice(label, alarm)),
  ],
  'None',
);
const asDropDown = new MultipleChoiceLook('DropDown');

export const logScheduled = async () =>
  console.log(
    '🛎 ⏰ OS Notifications currently scheduled:',
    JSON.stringify(await notifications.scheduled(), null, 2),
  );

async function remindAtOnce(clock: Clock, alarm: Alarm | undefined) {
  const when = LocalDateTime.now(clock).plusSeconds(1);
  const notification = createLocalNotification({
    id: random.uuid(),
    title: 'A notification',
    body: `This is a test notification at ${when.toString()}`,
    channelId: 'diagnostic-test-channel',
    colour: '',
  });
  const timestamp = when.atZone(clock.zone()).toInstant().toEpochMilli();
  await notifications.schedule(
    { ...dueAt(when, notification), isCritical: true },
    { timestamp, alarm },
  );
  await logScheduled();
}

export function TestNotification({ run }: { readonly run: Run }) {
  const [response, setResponse] = useState<QuestionResponse>();
  const chosen = response?.value;
  return (
    <>
      {!device.isIOS && (
        <QuestionViewInline
          question={method}
          responseLook={asDropDown}
          response={response}
          respond={setResponse}
          removeResponse={() => setResponse(undefined)}
        />
      )}
      <ToolButton
        fullwidth
        title="🔔 Schedule immediate OS notification 🔔"
        onPress={() =>
          run(({ clock }) =>
            device.isIOS || chosen !== undefined
              ? remindAtOnce(clock, isAlarm(chosen) ? chosen : undefined)
              : {
                  title: 'Unspecified schedule method',
                  text: 'Please select a scheduling method first',
                },
          )
        }
      />
    </>
  );
}
