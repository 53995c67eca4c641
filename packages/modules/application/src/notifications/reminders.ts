import type { ModuleFlag } from '@ql/core/build-configuration';
import type { NotificationChannel } from '@ql/platform/notifications';

import { questionnaireReminders } from '../assessments/reminders';
import { diaryReminders } from '../diaries/reminders';
import { sessionReminders } from '../exercises/reminders';
import { goalReminders } from '../goals/reminders';
import { medicationReminders } from '../medication/reminders';
import { exerciseReminders } from '../patient-plan/reminders';
import { trackingDiaryReminders } from '../tracking-diaries/reminders';
import type { ReminderFactory } from './schedule-factory';
import { troubleshootingReminders } from './troubleshooting';

interface ReminderRow {
  /** Without this module in the build there is neither channel nor reminder. */
  readonly flag?: ModuleFlag;
  /** What Android lets the patient switch off by itself. */
  readonly channel: Omit<NotificationChannel, 'lightColour'>;
  /** Absent where only pushes come. */
  readonly factory?: ReminderFactory;
}

/** Every feature that reminds. Factories are asked in this order. */
export const reminders: readonly ReminderRow[] = [
  {
    flag: 'assessments',
    channel: {
      id: 'assessments',
      name: 'Questionnaires',
      description: 'Reminders to complete scheduled questionnaires',
    },
    factory: questionnaireReminders,
  },
  {
    flag: 'trackingDiaries',
    channel: {
      id: 'tracking-diaries',
      name: 'Injection diary',
      description: 'Reminders to update your injection diary',
    },
    factory: trackingDiaryReminders,
  },
  {
    flag: 'medication',
    channel: {
      id: 'medication',
      name: 'Medication',
      description:
        'Reminders to record information about your scheduled administrations of Medication',
    },
    factory: medicationReminders,
  },
  {
    channel: {
      id: 'diagnostic-test-channel',
      name: 'Notification troubleshooting',
      description: 'Used to send a test notification as part of the troubleshooter.',
    },
    factory: troubleshootingReminders,
  },
  {
    flag: 'goals',
    channel: { id: 'goals', name: 'Goals', description: 'Reminders to update your goals' },
    factory: goalReminders,
  },
  {
    flag: 'exercises',
    channel: {
      id: 'exercises',
      name: 'Exercise session',
      description: 'Reminder of scheduled exercise session',
    },
    factory: sessionReminders,
  },
  {
    flag: 'messages',
    channel: { id: 'messages', name: 'Messages', description: 'Notification of new messages' },
  },
  {
    flag: 'patientPlan',
    channel: {
      id: 'patient-plan',
      name: 'Patient plan',
      description: 'Notification when your clinic changes your patient plan',
    },
  },
  {
    flag: 'basicExercises',
    channel: {
      id: 'basic-exercise',
      name: 'Exercises',
      description: 'Reminders of scheduled exercises',
    },
    factory: exerciseReminders,
  },
  {
    channel: { id: 'diaries', name: 'Diary', description: 'Reminder to update your diary' },
    factory: diaryReminders,
  },
];
