import type { EditionConfig } from '@ql/frontend/start-up';

import { DummyActivityEnergy } from './dummy-activity-energy';
import { DummyInjectionDiary } from './dummy-injection-diary';
import { DummyMeasurements } from './dummy-measurements';
import { DummyQuestionnaires } from './dummy-questionnaires';
import { DummySymptomTrackers } from './dummy-symptom-trackers';

/** Sections of the developer tools' page, in their order there. */
export const developerTools: EditionConfig['developerTools'] = [
  DummyActivityEnergy,
  DummyQuestionnaires,
  DummySymptomTrackers,
  DummyInjectionDiary,
  DummyMeasurements,
];
