import { readable } from '@ql/core/reporting';
import {
  getFrequencySerialisationConfig,
  getTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import * as v from 'valibot';

import { kind, personIdentity, readForm, readKind, zonedDateTime } from '../requests';

const task = v.pipe(
  kind,
  v.transform((received) => readKind(received, getTaskSerialisationConfig(received.type))),
);

// The clinician's words are for the patient, whatever this version makes of the rest.
const frequency = v.pipe(
  v.fallback(v.looseObject({ type: v.string(), description: v.string() }), {
    type: '',
    description: '',
  }),
  v.transform((received) => ({
    ...readKind(received, getFrequencySerialisationConfig(received.type)),
    description: received.description,
  })),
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

const named = v.array(v.object({ id: v.string() }));

const atLeastOne = v.pipe(v.array(v.unknown()), v.minLength(1));

/** Those that can't be read keep no others back. */
const readEach = <Form extends v.GenericSchema>(form: Form, items: readonly unknown[]) =>
  readable(items, (received) => readForm(form, received));

const section = v.object({
  id: v.string(),
  title: v.string(),
  clinicalDescription: v.string(),
  whenCreated: zonedDateTime,
  whenUpdated: zonedDateTime,
});

export const patientPlanForm = v.object({
  whenUpdated: v.optional(zonedDateTime),
  carePlan: v.optional(
    v.object({
      id: v.string(),
      sections: v.pipe(
        atLeastOne,
        v.transform((sections) => readEach(section, sections)),
      ),
      whenCreated: zonedDateTime,
    }),
  ),
  patientTasks: v.optional(
    v.pipe(
      v.object({
        current: v.optional(atLeastOne),
        archived: v.optional(atLeastOne),
      }),
      v.check(
        ({ current, archived }) => current !== undefined || archived !== undefined,
        'Current and archived patient tasks cannot both be undefined',
      ),
      v.transform(({ current = [], archived = [] }) => {
        const tasks = {
          current: readEach(currentTask, current),
          archived: readEach(archivedTask, archived),
        };
        const received = [...current, ...archived];
        return {
          tasks,
          ids: v.is(named, received) ? received.map(({ id }) => id) : undefined,
          areWhole: tasks.current.length + tasks.archived.length === received.length,
        };
      }),
    ),
  ),
});
