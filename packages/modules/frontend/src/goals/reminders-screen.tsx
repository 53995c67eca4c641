import { createGoalReminderNotificationSchedule } from '@ql/application/goals';
import { boundClock } from '@ql/core/container';
import { DayOfWeek, Period, type LocalTime, mondayOf } from '@ql/core/dates';
import { formatTime, withCapital } from '@ql/core/formatting';
import type { NotificationSchedule } from '@ql/domain/notifications';
import { alert } from '@ql/platform/dialogs';
import { Picker } from '@ql/platform/picker';
import { goalsActions, goalsStateSelector } from '@ql/state/goals';
import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { routing, useDraft, type ScreenProps } from '../navigation';
import { MomentSelect } from '../questions';
import { styled } from '../theme';
import {
  ConfirmButton,
  defaultLayoutAnimation,
  ModalSafeAreaSpacer,
  ScrollViewWithFade,
  SelectButton,
  SelectButtonTextWithArrow,
  useRequest,
  useToday,
} from '../widgets';

type ReminderType = 'none' | 'daily' | 'weekly';

const types: readonly { readonly label: string; readonly value: ReminderType }[] = [
  { label: "Don't remind me about goals", value: 'none' },
  { label: 'Remind me about goals daily', value: 'daily' },
  { label: 'Remind me about goals weekly', value: 'weekly' },
];

const nameOf = (day: DayOfWeek) => `on ${withCapital(day.toString().toLowerCase())}`;

const days = DayOfWeek.values().map((value) => ({ label: nameOf(value), value }));

const everyWeek = Period.ofWeeks(1);

function typeOf(schedule: NotificationSchedule | undefined): ReminderType {
  if (!schedule) return 'none';
  return schedule.frequency.equals(everyWeek) ? 'weekly' : 'daily';
}

const Page = styled(View, { flexGrow: 1 }, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

/** One reminder for all goals: none, daily or weekly. */
export function GoalScheduleRemindersScreen({
  navigation,
}: ScreenProps<'Goals_ScheduleReminders'>) {
  const reschedule = useRequest(goalsActions.updateNotificationSchedule);
  const { notificationSchedule: current } = useSelector(goalsStateSelector);
  const [type, setType] = useState(() => typeOf(current));
  const [day, setDay] = useState<DayOfWeek | undefined>(current?.start.dayOfWeek());
  const [time, setTime] = useState<LocalTime | undefined>(current?.when);
  useDraft(type, day, time);
  const clock = boundClock();
  const today = useToday();

  const choose = (chosen: ReminderType | undefined) => {
    if (!chosen) return;
    defaultLayoutAnimation();
    setType(chosen);
    setDay(undefined);
    setTime(undefined);
  };

  const finish = async (schedule?: NotificationSchedule) => {
    if (await reschedule(schedule)) routing(navigation).goBack();
  };
  const save = () => {
    if (type === 'none') return finish();
    if (time && type === 'daily') {
      return finish(createGoalReminderNotificationSchedule(Period.ofDays(1), today, time, clock));
    }
    if (time && day) {
      // Only anchors the weeks, so it may have passed.
      const start = mondayOf(today).plusDays(day.value() - 1);
      return finish(createGoalReminderNotificationSchedule(everyWeek, start, time, clock));
    }
    return void alert(
      'Invalid goal reminders',
      'Please ensure that you have completed all fields correctly.',
    );
  };

  return (
    <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
      <Page>
        <Picker accessibilityLabel="Reminders" items={types} value={type} onValueChange={choose}>
          <SelectButton>
            <SelectButtonTextWithArrow
              title={types.find(({ value }) => value === type)?.label ?? ''}
            />
          </SelectButton>
        </Picker>
        {type === 'weekly' && (
          <Picker
            accessibilityLabel="Day"
            items={days}
            placeholder="Select day"
            value={day}
            onValueChange={setDay}
          >
            <SelectButton>
              <SelectButtonTextWithArrow title={day ? nameOf(day) : 'Select day'} />
            </SelectButton>
          </Picker>
        )}
        {type !== 'none' && (
          <MomentSelect
            mode="time"
            title={time ? `at ${formatTime(time, 'HH:mm')}` : 'Select reminder time'}
            date={time && today.atTime(time)}
            onSelect={(moment) => setTime(moment.toLocalTime().withSecond(0).withNano(0))}
          />
        )}
      </Page>
      <ConfirmButton title="Set goal reminders" onPress={save} />
      <ModalSafeAreaSpacer />
    </ScrollViewWithFade>
  );
}
