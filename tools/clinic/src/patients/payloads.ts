// What the application sends. A member that isn't known is refused like a missing one.
import * as v from 'valibot';

import { UploadedFile } from '../http/bodies';
import { measurements } from '../samples/measurements';
import { questionnaires } from '../samples/questionnaires';
import { answers, date, localDateTime, text, utcInstant, utcShort, zonedDateTime } from './forms';

const { array, boolean, literal, number, optional, picklist, strictObject, string, union } = v;

const file = v.instance(UploadedFile);
const location = v.pipe(text, v.startsWith('/patients/'));

const scoreNames: ReadonlyMap<string, string | null> = new Map(Object.entries(questionnaires));

export const completedAssessment = v.pipe(
  strictObject({
    id: text,
    assessment: picklist([...scoreNames.keys()]),
    date: utcShort,
    scores: v.record(string(), number()),
    responses: answers,
  }),
  v.check(
    ({ assessment, scores }) =>
      Object.keys(scores).every((name) => name === scoreNames.get(assessment)),
    'the score has another name',
  ),
);

export const startedDiary = strictObject({
  id: text,
  diaryType: text,
  whenCreated: utcShort,
  whenStarts: date,
});

export const finishedDiary = strictObject({
  file,
  data: strictObject({
    whenFinished: utcShort,
    entries: strictObject({
      version: literal(4),
      entries: array(
        strictObject({
          id: text,
          type: text,
          when: union([localDateTime, strictObject({ day: date, slotId: text })]),
          responses: array(strictObject({ questionId: text, response: v.unknown() })),
        }),
      ),
    }),
  }),
});

export const startedProgramme = strictObject({ id: text, planId: text, whenStarted: utcInstant });

const programmeTask = v.pipe(text, v.includes('::'));

export const programmeTaskDone = union([
  strictObject({ taskId: programmeTask, whenCompleted: utcInstant }),
  strictObject({ taskId: programmeTask, whenSkipped: utcInstant }),
]);

export const endedProgramme = union([
  strictObject({ whenFinished: utcInstant }),
  strictObject({
    whenAbandoned: utcInstant,
    abandonedReason: picklist([
      'TOO_HARD',
      'NOT_READY_WILL_DO_LATER',
      'NO_LONGER_NEEDED',
      'NOT_SUITABLE',
      'JUST_EXPLORING',
      'STARTED_BY_ACCIDENT',
      'WANT_TO_RESTART',
      'OTHER',
    ]),
  }),
]);

/** Only the application's sample is known, whose products are numbered. */
const medicinalProductIdentity = strictObject({
  sourceId: picklist(['sample', 'dmd']),
  sourceVersion: picklist(['sample', '20190516']),
  identifier: v.pipe(string(), v.regex(/^0{8}-0000-4000-8000-0{8}[01][\da-f]{3}$/, 'is not known')),
});

export const administration = strictObject({
  whenRecorded: utcInstant,
  whenAdministered: utcInstant,
  medicinalProductIdentity,
  doseQuantity: optional(number()),
  scheduleId: optional(text),
});

export const missedAdministration = strictObject({
  whenRecorded: utcInstant,
  whenMissed: utcInstant,
  medicinalProductIdentity,
  doseQuantity: optional(number()),
  scheduleId: text,
});

const measurementOf = (type: string, units: string[]) =>
  strictObject({
    id: text,
    type: literal(type),
    whenMeasured: union([utcShort, utcInstant]),
    whenRecorded: union([utcShort, utcInstant]),
    value: number(),
    unit: picklist(units),
  });

export const measurement = v.variant(
  'type',
  Object.entries(measurements).map(([type, units]) => measurementOf(type, units)),
);

export const episode = strictObject({
  whenRecorded: utcInstant,
  whenStarted: utcInstant,
  additionalInformation: optional(text),
});

export const episodeLink = strictObject({
  links: v.strictTuple([
    strictObject({ href: location, rel: picklist(['initial-assessment', 'treatment']) }),
  ]),
});

export const startedSymptomTracker = strictObject({
  name: text,
  situation: text,
  instructions: optional(text),
  whenStarted: utcShort,
});

export const stoppedSymptomTracker = strictObject({ whenStopped: utcShort });

export const symptomObservation = strictObject({
  whenObserved: utcShort,
  intensity: v.pipe(number(), v.integer(), v.minValue(0), v.maxValue(10)),
});

const involuntaryEventOf = <Answers extends v.ObjectEntries>(type: string, responses: Answers) =>
  strictObject({
    involuntaryEvent: literal(type),
    whenOccurred: localDateTime,
    whenRecorded: utcShort,
    responses: strictObject(responses),
  });

export const involuntaryEvent = v.variant('involuntaryEvent', [
  involuntaryEventOf('BOWEL-LEAK', {
    VOLUME_OF_LEAK: picklist(['NONE', 'MINOR', 'MODERATE', 'SEVERE']),
    URGE: picklist(['NONE', 'MILD', 'MODERATE', 'STRONG']),
    ISSUES_ENCOUNTERED: optional(
      array(
        picklist([
          'DID_NOT_MAKE_IT_TO_THE_TOILET',
          'LEAKED_AFTER_EMPTYING_BOWELS',
          'UNAWARE_OF_SMEARING_OR_SOILING',
        ]),
      ),
    ),
    COMMENT: optional(text),
  }),
  involuntaryEventOf('OAB-SYMPTOMS', {
    LEAK: picklist(['NO', 'MILD', 'MODERATE', 'SEVERE']),
    URGE: picklist(['NO', 'MILD', 'MODERATE', 'SEVERE', 'URGE_INCONTINENCE']),
    WOKE_DUE_TO_URGE: picklist(['YES', 'NO']),
    OBSERVATIONS: optional(text),
  }),
]);

export const irrigation = strictObject({
  whenRecorded: utcShort,
  whenIrrigated: localDateTime,
  device: picklist([
    'AQUAFLUSH_ACTIF',
    'AQUAFLUSH_COMPACT',
    'AQUAFLUSH_COMPACT_PLUS',
    'AQUAFLUSH_LITE',
    'AQUAFLUSH_QUICK',
    'B_BRAUN_IRY_PUMP_S',
    'COLOPLAST_PERISTEEN',
    'MACGREGOR_QUFORA_IRRISEDO_BED',
    'MACGREGOR_QUFORA_IRRISEDO_BALLOON',
    'MACGREGOR_QUFORA_IRRISEDO_CONE',
    'MACGREGOR_QUFORA_IRRISEDO_KLICK',
    'MACGREGOR_QUFORA_IRRISEDO_MINI',
    'WELLSPECT_NAVINA_CLASSIC',
    'WELLSPECT_NAVINA_SMART',
    'OTHER',
  ]),
  responses: strictObject({
    HOW_MUCH_WATER_IN_MILLILITRES: number(),
    EVACUATION_BRISTOL_STOOL_SCALE: picklist([
      'SEPARATE_HARD_LUMPS_LIKE_NUTS',
      'SAUSAGE_SHAPED_BUT_LUMPY',
      'LIKE_A_SAUSAGE_BUT_WITH_CRACKS_ON_ITS_SURFACE',
      'LIKE_A_SAUSAGE_OR_SNAKE_SMOOTH_AND_SOFT',
      'SOFT_BLOBS_WITH_CLEAR_CUT_EDGES',
      'FLUFFY_PIECES_WITH_RAGGED_EDGES_A_MUSHY_STOOL',
      'WATERY_NO_SOLID_PIECES_ENTIRELY_LIQUID',
    ]),
    EVACUATION_COMPLETENESS: number(),
    BOWEL_SYMPTOMS_MEDICATION: optional(
      array(
        picklist([
          'SOFTENERS',
          'STIMULANT_LAXATIVES',
          'OSMOTIC_LAXATIVES',
          'BULK_FORMING_LAXATIVES',
        ]),
      ),
    ),
    TRACKING_MEDICATION: optional(picklist(['YES', 'TAKING_NO_MEDICATION', 'NOT_IN_THIS_APP'])),
    COMMENTS: optional(text),
  }),
});

export const generalTaskDone = strictObject({ patientTaskId: text, whenRecorded: utcShort });

export const readContentTaskDone = strictObject({
  patientTaskId: text,
  whenRecorded: utcShort,
  packageVersion: v.pipe(number(), v.integer()),
});

export const exerciseDone = strictObject({
  day: date,
  whenRecorded: utcShort,
  basicExerciseId: text,
});

export const emptyOutbox = strictObject({
  when: zonedDateTime,
  app: strictObject({ id: text, version: strictObject({ value: text }), installationId: text }),
  device: v.looseObject({ os: v.object({ name: text, version: text }), installationId: text }),
});

export const appReport = strictObject({
  type: picklist([
    'Consent requested',
    'Consent given',
    'Consent revoked',
    'Sync verification report',
  ]),
  report: v.unknown(),
});

// What only the databases of older versions still send.

const joint = strictObject({ swollen: boolean(), tender: boolean() });

export const flare = strictObject({
  reportedAt: utcInstant,
  startedAt: utcInstant,
  affectedJoints: v.record(
    v.pipe(string(), v.regex(/^(?:HAND|WRIST|ELBOW|SHOULDER|KNEE|FOOT)_(?:LEFT|RIGHT)$/)),
    joint,
  ),
  additionalInformation: optional(text),
  medicationInformation: optional(text),
});

export const gripStrength = strictObject({
  whenRecorded: utcInstant,
  leftHand: optional(v.pipe(number(), v.integer())),
  rightHand: optional(v.pipe(number(), v.integer())),
});

export const thermalImage = strictObject({
  file,
  data: strictObject({ comment: optional(text), whenTaken: localDateTime }),
});

export const dailyExercisePlan = strictObject({
  id: text,
  effectiveFrom: utcInstant,
  numberOfSessions: v.pipe(number(), v.integer()),
  exerciseSets: array(
    strictObject({ id: text, numberOfRepetitions: number(), exercise: v.looseObject({}) }),
  ),
});

export const exerciseSession = strictObject({
  id: text,
  date: utcInstant,
  completedExerciseSets: v.pipe(array(text), v.minLength(1)),
});

export const backup = strictObject({ file });
