import type { CBTSymptomObservation, CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import {
  absentIfDamaged,
  filled,
  int,
  mapped,
  readableList,
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

export class StoredCBTSymptomObservation extends recordOf<CBTSymptomObservation>()(
  'realmCbtSymptomObservation',
  { id: text, whenObserved: zonedDateTime, intensity: int },
) {}

export class StoredCBTSymptomTracker extends mapped<CBTSymptomTracker>()(
  'realmCbtSymptomTracker',
  {
    id: text,
    instructions: filled(text),
    start: zonedDateTime,
    end: absentIfDamaged(filled(zonedDateTime)),
    observations: readableList(record(() => StoredCBTSymptomObservation)),
    name: text,
    situation: text,
    location: filled(text),
  },
  {
    store: ({ symptom, ...tracker }) => ({ ...tracker, ...symptom }),
    restore: ({ name, situation, ...tracker }) => ({ ...tracker, symptom: { name, situation } }),
  },
) {}
