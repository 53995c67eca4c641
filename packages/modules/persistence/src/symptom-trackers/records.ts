import type { CBTSymptomObservation, CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { filled, int, list, mapped, record, recordOf, text, zonedDateTime } from '../records';

export class RealmCBTSymptomObservation extends recordOf<CBTSymptomObservation>()(
  'realmCbtSymptomObservation',
  { id: text, whenObserved: zonedDateTime, intensity: int },
) {}

export class RealmCBTSymptomTracker extends mapped<CBTSymptomTracker>()(
  'realmCbtSymptomTracker',
  {
    id: text,
    instructions: filled(text),
    start: zonedDateTime,
    end: filled(zonedDateTime),
    observations: list(record(() => RealmCBTSymptomObservation)),
    name: text,
    situation: text,
    location: filled(text),
  },
  {
    store: ({ symptom, ...tracker }) => ({ ...tracker, ...symptom }),
    restore: ({ name, situation, ...tracker }) => ({ ...tracker, symptom: { name, situation } }),
  },
) {}
