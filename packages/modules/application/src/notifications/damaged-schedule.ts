import type { Clock } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';

type StoredSchedule = Omit<StoredNotificationSchedule, 'toDomainObject'>;

/** Whoever owns such a reminder makes it anew. */
export const isDamagedSchedule = (clock: Clock) => (schedule: StoredSchedule | null) =>
  !!schedule && !ifReadable(schedule, (row) => StoredNotificationSchedule.restore(row, clock));
