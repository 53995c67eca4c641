import { IllegalStateError } from '@ql/core/errors';
import type { Administration, MissedAdministration } from '@ql/domain/medication';

import { path, utcInstantText, type PlatformClient } from '../requests';

export const medicationClient = ({ records }: PlatformClient) => ({
  recordAdministration: records(
    'POST',
    (_, patient) => path`/patients/${patient}/medication/administrations`,
    (administration: Administration) => {
      const whenAdministered = administration.scheduledAt ?? administration.takenAt;
      if (!whenAdministered) {
        throw new IllegalStateError('Non-scheduled administrations should always have a takenAt!');
      }
      return {
        whenRecorded: utcInstantText(administration.recordedAt),
        whenAdministered: utcInstantText(whenAdministered),
        medicinalProductIdentity: administration.medicinalProduct.identity,
        doseQuantity: administration.quantity,
        scheduleId: administration.scheduleId,
      };
    },
  ),

  recordMissedAdministration: records(
    'POST',
    (_, patient) => path`/patients/${patient}/medication/missed-administrations`,
    (missed: MissedAdministration) => ({
      whenRecorded: utcInstantText(missed.recordedAt),
      whenMissed: utcInstantText(missed.scheduledAt),
      medicinalProductIdentity: missed.medicinalProduct.identity,
      doseQuantity: missed.quantity,
      scheduleId: missed.scheduleId,
    }),
  ),
});
