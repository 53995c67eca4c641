import type { NotificationDiagnosticTestResult } from '@ql/domain/notifications';

export type TestResult = 'Success' | 'Failure' | 'Warning';

export interface Advice {
  readonly header: string;
  readonly lines: readonly string[];
  readonly button?: 'deviceSettings' | 'technicalSupport' | 'supportWebsite';
  /** Of no use on iOS. */
  readonly isForAndroid?: boolean;
}

export interface TestStep {
  readonly name: string;
  readonly title: string;
  readonly titleWhileRunning?: string;
  /** Nothing while the step runs or is yet to come. */
  readonly resultIn: (test: NotificationDiagnosticTestResult) => TestResult | undefined;
  /** What the patient reads once the whole test is over. */
  readonly advice: { readonly [Result in TestResult]?: Advice };
}

const ofFlag = (passed: boolean | undefined): TestResult | undefined =>
  passed === undefined ? undefined : passed ? 'Success' : 'Failure';

const ofDevice = { KnownGood: 'Success', KnownBad: 'Failure', Unknown: 'Warning' } as const;

const CONTACT_SUPPORT = 'If you are still having problems please contact our technical support.';
const CHECK_SUPPORT_CENTRE =
  'Please check our support centre for more details and guides on how to get your notification problems resolved.';

/** In the order in which they run. */
export const testSteps: readonly TestStep[] = [
  {
    name: 'AppSettings',
    title: 'App schedules and reminders',
    resultIn: ({ externalNotificationsScheduled }) => ofFlag(externalNotificationsScheduled),
    advice: {
      Failure: {
        header: 'You’ve not yet set up any schedules or reminders in this app',
        lines: [
          'Please set schedules or reminders in the app if you want to receive notifications.',
        ],
      },
    },
  },
  {
    name: 'DeviceSettings',
    title: 'Device settings',
    resultIn: ({ hasPermission }) => ofFlag(hasPermission),
    advice: {
      Failure: {
        header: 'Your device does not have notifications enabled for this app',
        lines: ['Please enable notifications in your device’s settings.'],
        button: 'deviceSettings',
      },
    },
  },
  {
    name: 'TestReminder',
    title: 'Test notifications',
    titleWhileRunning: 'Sending test notification',
    resultIn: ({ testNotificationReceived }) => ofFlag(testNotificationReceived),
    advice: {
      Failure: {
        header: 'Could not send a test notification',
        lines: [
          'If the above ’Device settings’ check passed, the problem is likely to be manufacturer-specific.',
          'If the ‘Device manufacturer settings’ check below does not highlight any known manufacturer problems, please contact our technical support.',
        ],
        button: 'technicalSupport',
      },
      Success: {
        header: 'Test notification successful',
        lines: [
          'You should have received a test notification. If not, please swipe down from the top of your screen to see all notifications on your device - the test notification may have been hidden.',
          "Make sure that you don't have 'Do not disturb' on or have the 'Notification troubleshooting' notification channel disabled.",
          CONTACT_SUPPORT,
        ],
        button: 'technicalSupport',
        isForAndroid: true,
      },
    },
  },
  {
    name: 'DeviceCheck',
    title: 'Device manufacturer settings',
    resultIn: ({ deviceIssuesStatus }) => deviceIssuesStatus && ofDevice[deviceIssuesStatus],
    advice: {
      Success: {
        header: 'Your device has no known notification problems',
        lines: [
          'Your device should be able to receive notifications. However, if you have a 3rd-party notification manager installed this may interfere.',
          CONTACT_SUPPORT,
        ],
        button: 'technicalSupport',
        isForAndroid: true,
      },
      Failure: {
        header: 'Your device has known notification problems',
        lines: [
          "Unfortunately your device's default settings might prevent notifications.",
          CHECK_SUPPORT_CENTRE,
        ],
        button: 'supportWebsite',
        isForAndroid: true,
      },
      Warning: {
        header: 'Your device has potential problems with notifications',
        lines: [
          "There is a possibility that your device's default settings are preventing notifications.",
          CHECK_SUPPORT_CENTRE,
        ],
        button: 'supportWebsite',
        isForAndroid: true,
      },
    },
  },
];
