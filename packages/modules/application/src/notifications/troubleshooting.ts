import { LocalDateTime } from '@ql/core/dates';
import { reportThrown } from '@ql/core/reporting';
import {
  isNotification,
  type DeviceIssuesStatus,
  type NotificationDiagnosticTestResult,
} from '@ql/domain/notifications';
import { StoredNotification } from '@ql/persistence/notifications';
import { notifications } from '@ql/platform/notifications';
import { random } from '@ql/platform/random';
import { appDeviceInfoSelector } from '@ql/state/app-info';
import { notificationActions } from '@ql/state/notifications';
import { buffers } from 'redux-saga';
import {
  actionChannel,
  call,
  delay,
  put,
  race,
  select,
  take,
  takeLatest,
  type SagaGenerator,
} from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answerPreparation, ask, succeeds } from '../workflows';
import { createLocalNotification } from './local-notification';
import { typeOfItem, unsupported, type ReminderFactory } from './schedule-factory';

const DELAY_OF_TEST_S = 3;
const LONGEST_WAIT_MS = 10_000;

const knownBrands: Readonly<Record<string, DeviceIssuesStatus>> = {
  stock_android: 'KnownGood',
  google: 'KnownGood',
  htc: 'KnownGood',
  apple: 'KnownGood',
  huawei: 'KnownBad',
  samsung: 'KnownBad',
  oneplus: 'KnownBad',
  xiaomi: 'KnownBad',
  meizu: 'KnownBad',
  asus: 'KnownBad',
  wiko: 'KnownBad',
  lenovo: 'KnownBad',
  oppo: 'KnownBad',
  nokia: 'KnownBad',
  'hmd global': 'KnownBad',
  sony: 'KnownBad',
};

export const troubleshootingReminders: ReminderFactory = (item, { colour }) => {
  if (typeOfItem(item) !== 'Troubleshooting') return undefined;
  if (!isNotification(item)) throw unsupported('Diagnostic test notification factory', item);
  const notification = createLocalNotification({
    id: item.id,
    title: 'Notifications appear to be sending',
    body: 'If you are still having trouble, please contact our support team.',
    channelId: 'diagnostic-test-channel',
    colour,
  });
  return [{ notification, schedule: { fireDate: item.when } }];
};

/** Finds out step by step why reminders may not arrive. */
export function* followTroubleshooting(
  { database, clock }: SagaDependencies,
  areThereReminders: () => boolean,
) {
  function storeTestNotification() {
    const test = StoredNotification.from({
      id: random.uuid(),
      type: 'Troubleshooting',
      when: LocalDateTime.now(clock).plusSeconds(DELAY_OF_TEST_S),
      route: 'External',
      userDismissible: true,
    });
    database.write(() => database.create(StoredNotification, test));
  }

  function* doesTestArrive(): SagaGenerator<boolean> {
    const displayed = yield* actionChannel(
      notificationActions.externalNotificationDisplayed,
      buffers.expanding(1),
    );
    try {
      storeTestNotification();
      if (!(yield* succeeds(ask(notificationActions.refresh, undefined)))) return false;
      const { arrived } = yield* race({ arrived: take(displayed), late: delay(LONGEST_WAIT_MS) });
      return !!arrived;
    } finally {
      displayed.close();
    }
  }

  /** A step that breaks is one that fails. */
  function* passes(step: SagaGenerator<boolean>): SagaGenerator<boolean> {
    try {
      return yield* step;
    } catch (error) {
      reportThrown(error);
      return false;
    }
  }

  yield* answerPreparation('NotificationSaga', (ids) =>
    database
      .objects(StoredNotification, { where: { id: { in: [...ids] }, type: 'Troubleshooting' } })
      .map(({ id }) => id),
  );

  const tell = (result: NotificationDiagnosticTestResult) =>
    put(notificationActions.updateDiagnosticTestResult(result));

  yield* takeLatest(notificationActions.startDiagnosticTest, function* () {
    yield* tell({ externalNotificationsScheduled: yield* passes(call(areThereReminders)) });
    yield* tell({ hasPermission: yield* passes(call(notifications.askPermission)) });
    yield* tell({ testNotificationReceived: yield* passes(doesTestArrive()) });
    const brand = (yield* select(appDeviceInfoSelector))?.brand.toLowerCase() ?? '';
    yield* tell({ deviceIssuesStatus: knownBrands[brand] ?? 'Unknown' });
  });
}
