import { LocalDateTime, type Clock } from '@ql/core/dates';
import { BaseExtendableError, ensureIsError, IllegalStateError } from '@ql/core/errors';
import { readable, reportError } from '@ql/core/reporting';
import type { OSNotification } from '@ql/domain/notifications';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';
import { notifications, type LocalNotification } from '@ql/platform/notifications';
import { call, delay, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { dueAt, scheduleIdOf, whenDue } from './delivery-time';
import { cut, planned, repeatOf, stillHeld, type Planned } from './plan';
import { dueInApplication, externalItems, type StoredItem } from './stored-items';

const RECOUNT_AFTER_MS = 5000;

export class NotificationScheduledInPastError extends BaseExtendableError {
  override name = 'NotificationScheduledInPastError';
  override reportError = true;

  constructor(message: string, notificationId: string, whenOccurred: LocalDateTime) {
    const extraData = { notificationId, whenOccurred: whenOccurred.toString() };
    super(message, undefined, undefined, extraData);
  }
}

function refusePastTimes(reminders: readonly OSNotification[], clock: Clock) {
  const now = LocalDateTime.now(clock);
  const past = reminders.find(({ schedule }) => schedule.fireDate.isBefore(now));
  if (!past) return;
  throw new NotificationScheduledInPastError(
    'Notification is scheduled in the past.',
    past.notification.id,
    now,
  );
}

const heldIds = async () =>
  (await notifications.scheduled()).map(({ notification }) => notification.id);

/** Brings what the operating system holds in line with what is stored, changing no more than it must. */
export function createReminders({ database, clock, osNotificationFactories }: SagaDependencies) {
  const reported = new Set<string>();
  let areRefused = false;

  /** They are renewed many times a day: the fault of an item is told once. */
  function reportOnce(id: string, thrown: unknown) {
    if (!reported.has(id)) reportError(ensureIsError(thrown), { notificationId: id });
    reported.add(id);
  }

  function attempt<Result>(id: string, work: () => Result): Result | undefined {
    try {
      return work();
    } catch (error) {
      reportOnce(id, error);
      return undefined;
    }
  }

  /** Nothing when it can't be said now what the item is to show. */
  const remindersOf = ({ id, read }: StoredItem) =>
    attempt(id, (): readonly OSNotification[] => {
      const item = read();
      for (const create of osNotificationFactories) {
        const reminders = create(item);
        if (reminders) return reminders;
      }
      const problem = `No OSNotificationFactory could handle the item. ID ${id}`;
      reportOnce(id, new IllegalStateError(problem));
      return [];
    });

  /** Says whether the operating system took it. */
  function* schedule({ id, timestamp }: Planned, renewed: OSNotification): SagaGenerator<boolean> {
    const notification = dueAt(renewed.schedule.fireDate, renewed.notification);
    // A time that has passed is refused, and this one may have come since it was checked.
    const soonest = clock.millis() + 1000;
    const trigger = { timestamp: Math.max(timestamp, soonest), repeats: repeatOf(renewed) };
    try {
      yield* call(notifications.schedule, notification, trigger);
      return true;
    } catch (error) {
      reportOnce(id, error);
      return false;
    }
  }

  function* countMissing(scheduled: readonly Planned[]) {
    const held = yield* call(heldIds);
    const now = clock.millis();
    return scheduled.filter(({ id, timestamp }) => timestamp > now && !held.includes(id)).length;
  }

  function* reportMissing(scheduled: readonly Planned[]) {
    if ((yield* call(countMissing, scheduled)) === 0) return;
    yield* delay(RECOUNT_AFTER_MS);
    const missing = yield* call(countMissing, scheduled);
    if (missing === 0) return;
    const expectedNotifications = scheduled.length;
    const scheduledNotifications = expectedNotifications - missing;
    const problem = `Expected to schedule ${expectedNotifications} notification(s), but only ${scheduledNotifications} scheduled successfully`;
    reportError(new IllegalStateError(problem), { expectedNotifications, scheduledNotifications });
  }

  /** Whether a shown reminder asks for nothing any more. It counts as put off until now. */
  function isAnswered(notification: LocalNotification): boolean {
    const schedule = database.object(StoredNotificationSchedule, scheduleIdOf(notification));
    // Of one that has ended. Pushes and tests have no link of ours.
    if (!schedule) return 'actionURL' in notification.data;
    const { id } = notification;
    const read = () => ({
      id,
      snoozedUntil: whenDue(notification, LocalDateTime.now(clock)),
      notificationSchedule: schedule.toDomainObject(clock),
    });
    return remindersOf({ id, read })?.length === 0;
  }

  function* renew(): SagaGenerator<readonly OSNotification[]> {
    // Read first: a reminder that is put off from now on is not among them, and stays.
    const held = yield* call(notifications.scheduled);
    const items = externalItems(database, clock);
    const plan = cut(
      items.flatMap((item) => {
        const reminders = remindersOf(item);
        return reminders ? planned(item.id, reminders, clock) : stillHeld(item.id, held);
      }),
    );
    const renewed = plan.flatMap((one) => one.renewed ?? []);
    areRefused = !(yield* call(notifications.askPermission));
    if (!areRefused) refusePastTimes(renewed, clock);

    // None could be set anew now: what goes on keeps all that it has.
    const goingOn = areRefused ? items.flatMap(({ id }) => stillHeld(id, held)) : plan;
    const kept = new Set(goingOn.map(({ id }) => id));
    const ids = held.map(({ notification }) => notification.id);
    const gone = ids.filter((id) => !kept.has(id));
    if (gone.length > 0) yield* call(notifications.cancel, gone);
    if (areRefused) return [];

    const scheduled: Planned[] = [];
    for (const one of plan) {
      if (one.renewed && (yield* call(schedule, one, one.renewed))) scheduled.push(one);
    }
    const answered = (yield* call(notifications.displayed)).filter(isAnswered);
    for (const { id } of answered) yield* call(notifications.dismiss, id);
    yield* call(reportMissing, scheduled);
    return renewed;
  }

  return {
    dueInApplication: () =>
      readable(dueInApplication(database, clock), (row) => row.toDomainObject()),
    /** An item whose reminders can't be made now counts, too. */
    areThereAny: () =>
      externalItems(database, clock).some((item) => remindersOf(item)?.length !== 0),
    renew,
    /** Whether the patient let the phone show none when they were last renewed. */
    areRefused: () => areRefused,
  };
}
