import { ZonedDateTime, type Clock } from '@ql/core/dates';
import type { User } from '@ql/domain/people';

/** What only this device knows of the user goes over to the one just fetched. */
export function carryOver(user: User, previous: User | undefined, clock: Clock): User {
  if (!previous) return user;
  const { acknowledgements, patient: before } = previous;
  const { patient } = user;

  if (patient.isDischarged()) {
    return user.with({
      acknowledgements: before.isDischarged()
        ? acknowledgements
        : { ...acknowledgements, whenReadmittedNoticeWasAcknowledged: undefined },
    });
  }
  if (before.isDischarged()) {
    return user.with({
      patient: patient.markAsReadmitted(ZonedDateTime.now(clock)),
      acknowledgements: { ...acknowledgements, whenDischargedNoticeWasAcknowledged: undefined },
    });
  }
  return user.with({
    patient: before.whenReadmitted ? patient.markAsReadmitted(before.whenReadmitted) : patient,
    acknowledgements,
  });
}
