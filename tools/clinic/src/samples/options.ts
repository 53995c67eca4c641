import type { Patient } from '../patients/types';
import courses from './courses.json';
import { measurements } from './measurements';
import { questionnaires } from './questionnaires';

export const options = (...keys: string[]): Patient['options'] =>
  Object.fromEntries(keys.map((key) => [key, {}]));

const below = (prefix: string, ids: readonly string[]) => ids.map((id) => `${prefix}:${id}`);

const coursePackages = Object.keys(courses).map((id) => id.toUpperCase());

export const everyDiary = below('DIARY', [
  'ACTIVITY-ENERGY',
  'DIABETES',
  'BOWEL',
  'FATIGUE-ACTIVITY',
  'FATIGUE-HOURLY',
  'THOUGHT-5-ASPECTS',
  'THOUGHT-7-COLUMN',
]);

export const libraryOptions: Patient['options'] = {
  'CONTENT:SAMPLE-LIBRARY': { apps: ['APP:QUENLOW'] },
  'CONTENT:EXERCISES': { packageId: 'ql-msk-general' },
};

export const everyOption: Patient['options'] = {
  ...libraryOptions,
  // Of another application.
  'CONTENT:PINCHLY': { apps: ['APP:PINCHLY'] },
  ...options(
    ...below('CONTENT', coursePackages),
    ...below('ASSESSMENT', Object.keys(questionnaires)),
    ...everyDiary,
    ...below('PROGRAMME', [
      'MORVA-WXL-CORONAVIRUS-FATIGUE',
      'MORVA-WXL-CORONAVIRUS-ANXIETY',
      'MORVA-WXL-CORONAVIRUS-BRAIN-FOG',
      'MORVA-WXL-CORONAVIRUS-BREATHLESSNESS',
      'SALT-MANAGING-COMMUNICATION-CHANGES',
      'SALT-VOICE-SWALLOWING-AND-IRRITABLE-THROAT-PROBLEMS',
      'CORONAVIRUS-PAIN-MANAGEMENT',
      'CORONAVIRUS-BPD-INTRODUCTION',
      'CORONAVIRUS-BPD-BREATHING-EXERCISES',
      'CORONAVIRUS-BPD-LIFESTYLE-MANAGEMENT',
      'MORVA-WXL-CORONAVIRUS-SLEEP',
      'MORVA-WXL-CORONAVIRUS-MINDFULNESS-MEDITATIONS',
      'WXL-PELVIC-DURADU-PROSTATE-CANCER-SEXUAL-DURADU',
      'MORVA-WXL-CORONAVIRUS-ASSESSMENT',
      'MORVA-WXL-CORONAVIRUS-INTRODUCTION-TO-LONG-COVID',
      'LUNG-CANCER-GETTING-STARTED-WITH-THE-APP',
      'PULMONARY-REHABILITATION-USING-THE-APP',
    ]),
    ...below('INVOLUNTARY-EVENT', ['BOWEL-LEAK', 'OAB-SYMPTOMS']),
    ...below('MEASURE', Object.keys(measurements)),
    'TRACKING-DIARY:VOR-PALVERON-INJECTION',
    'EPISODE:RHEUMATOID-ARTHRITIS-FLARE',
    'GOAL:PATIENT-ONLY',
    'MEDICATION:DMD',
    'MESSAGE:TWO-WAY-WITH-PATIENT-ATTACHMENTS',
    'PELVIC-DURADU:TRANSANAL-IRRIGATION',
    'MENTAL-DURADU:CBT-SYMPTOM-TRACKERS',
    'CARERS:CONFIGURED',
    'APP:QUENLOW',
    'APP:PINCHLY-CONNECT',
  ),
};
