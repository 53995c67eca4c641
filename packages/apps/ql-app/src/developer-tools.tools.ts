import type { EditionConfig } from '@ql/frontend/start-up';

import { DummyActivityEnergy } from './dummy-records/activity-energy';
import { DummyInjectionDiary } from './dummy-records/injection-diary';
import { DummyMeasurements } from './dummy-records/measurements';
import { DummyQuestionnaires } from './dummy-records/questionnaires';
import { DummySymptomTrackers } from './dummy-records/symptom-trackers';

/** Sections of the developer tools' page, in their order there. */
export const developerTools: EditionConfig['developerTools'] = [
  DummyActivityEnergy,
  DummyQuestionnaires,
  DummySymptomTrackers,
  DummyInjectionDiary,
  DummyMeasurements,
];
