import {
  getFrequencySerialisationConfig,
  getTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import * as v from 'valibot';

import { personIdentity, zonedDateTime } from '../requests';

// The platform may ask for more than this version knows: what has no reader stays as it came.
const task = v.pipe(
  v.looseObject({ type: v.string() }),
  v.transform(
    (received) => getTaskSerialisationConfig(received.type)?.apiDeserialiser(received) ?? received,
  ),
);

const frequency = v.pipe(
  v.looseObject({ type: v.string(), description: v.string() }),
  v.transform(
    (received) =>
      getFrequencySerialisationConfig(received.type)?.apiDeserialiser(received) ?? received,
  ),
);

const patientTask = v.object({
  id: v.string(),
  displayName: v.string(),
  instructions: v.optional(v.string()),
  whenCreated: zonedDateTime,
  task,
  suggestedFrequency: v.optional(frequency),
});

const currentTask = v.object({
  ...patientTask.entries,
  clinicallyArchived: v.optional(
    v.never('Current patient tasks cannot have a clinically archived field'),
  ),
});

const archivedTask = v.object({
  ...patientTask.entries,
  clinicallyArchived: v.pipe(
    v.object({
      whenArchived: zonedDateTime,
      reason: v.optional(v.string()),
      by: personIdentity,
    }),
    v.transform(({ by, ...archived }) => ({ ...archived, archivedBy: by })),
  ),
});

const atLeastOne = <Item extends v.GenericSchema>(item: Item) =>
  v.pipe(v.array(item), v.minLength(1));

export const patientPlanForm = v.object({
  whenUpdated: v.optional(zonedDateTime),
  carePlan: v.optional(
    v.object({
      id: v.string(),
      sections: atLeastOne(
        v.object({
          id: v.string(),
          title: v.string(),
          clinicalDescription: v.string(),
          whenCreated: zonedDateTime,
          whenUpdated: zonedDateTime,
        }),
      ),
      whenCreated: zonedDateTime,
    }),
  ),
  patientTasks: v.optional(
    v.pipe(
      v.object({
        current: v.optional(atLeastOne(currentTask)),
        archived: v.optional(atLeastOne(archivedTask)),
      }),
      v.check(
        ({ current, archived }) => current !== undefined || archived !== undefined,
        'Current and archived patient tasks cannot both be undefined',
      ),
      v.transform(({ current = [], archived = [] }) => ({ current, archived })),
    ),
  ),
});
