// One record of each kind that is sent: seconds are zero, and what may be absent mostly is.
import { DayOfWeek, Period, ZonedDateTime } from '@ql/core/dates';
import type { JsonValue } from '@ql/core/errors';
import { defineAssessment, registerAssessmentType } from '@ql/domain/assessments';
import { createDailyExercisePlan, registerExerciseSerialisationConfig } from '@ql/domain/exercises';
import { MassUnit, type Measurement } from '@ql/domain/measurements';
import {
  answeredForm,
  item,
  PlainTextQuestion,
  QuantityQuestion,
  type QuestionResponses,
} from '@ql/domain/questions';
import { TransanalIrrigationDeviceEnum } from '@ql/domain/transanal-irrigations';
import { files } from '@ql/platform/files';

export const when = ZonedDateTime.parse('2024-03-05T09:30+01:00[Europe/Paris]');
export const localWhen = when.toLocalDateTime();
export const day = when.toLocalDate();

const notNeeded = (): never => {
  throw new Error('Nothing that is sent needs this');
};

/** A type whose questions are answered with these values, by the platform's names. */
export function answeredType(key: string, values: Readonly<Record<string, unknown>>) {
  const items = Object.entries(values).map(([apiKey, value]) =>
    item(new PlainTextQuestion(apiKey, apiKey, 100), apiKey, { toApiValue: () => value }),
  );
  const responses: QuestionResponses = new Map(
    items.map(({ question }) => [question.identifier, question.respond('')]),
  );
  const type = {
    key,
    ...answeredForm(items),
    createWhenQuestion: notNeeded,
    create: notNeeded,
    update: notNeeded,
  };
  return { type, responses };
}

const assessmentType = defineAssessment({
  key: 'LARS-SCORE',
  name: '',
  description: '',
  items: () => [],
  score: {
    name: 'LARS-SCORE',
    minimum: 0,
    maximum: 42,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
registerAssessmentType(assessmentType);
export const assessment = assessmentType.completedAssessment.restore('assessment', when, new Map());

const leak = answeredType('BOWEL-LEAK', { VOLUME_OF_LEAK: 'MINOR', URGE: 'NONE', COMMENT: 'Café' });
const involuntaryEventType = { ...leak.type, createInvoluntaryEvent: notNeeded };
export const involuntaryEvent = {
  id: 'leak',
  type: involuntaryEventType,
  whenRecorded: when,
  whenOccurred: localWhen,
  responses: leak.responses,
};

const irrigation = answeredType('IRRIGATION', {
  WhichDevice: 'AQUAFLUSH_LITE',
  HOW_MUCH_WATER_IN_MILLILITRES: 500,
  EVACUATION_BRISTOL_STOOL_SCALE: 'SEPARATE_HARD_LUMPS_LIKE_NUTS',
  EVACUATION_COMPLETENESS: 10,
});
const irrigationType = { ...irrigation.type, createTransanalIrrigation: notNeeded };
export const transanalIrrigation = {
  id: 'irrigation',
  type: irrigationType,
  whenRecorded: when,
  whenIrrigated: localWhen,
  device: TransanalIrrigationDeviceEnum.AquaflushLite,
  responses: irrigation.responses,
};

const question = new QuantityQuestion('WEIGHT', '', [{ unit: MassUnit.GRAM }], 0);
const weight = {
  key: 'WEIGHT',
  question,
  questionInformation: { identifier: 'about', information: '' },
  questionResponsesValidator: leak.type.questionResponsesValidator,
};
export const measurement: Measurement = {
  id: 'weight',
  type: weight,
  whenMeasured: when,
  whenRecorded: when,
  quantity: { value: 70_000, unit: MassUnit.GRAM },
};

const note = answeredType('NOTES', { NOTES: 'Café' });
const diaryEntry = { id: 'entry', type: note.type, whenRecorded: localWhen };
export const diary = {
  id: 'diary',
  type: { key: 'BOWEL', name: '', entryTypes: [], defaultTargetDuration: Period.ofWeeks(2) },
  whenStarts: day,
  whenCreated: when,
  whenLastSeen: when,
  whenFinished: when,
  entries: [
    { ...diaryEntry, when: localWhen, responses: note.responses },
    { ...diaryEntry, when: { day, slot: { id: 'MORNING' } }, responses: new Map() },
  ],
};

const author = { personId: 'author', name: 'Zoë' };
const revision = {
  id: 'revision-1',
  when: localWhen,
  whenCreated: when,
  createdBy: author,
  responses: note.responses,
};
export const trackingPlan = {
  id: 'plan-1',
  effectiveFrom: day,
  whenCreated: when,
  plannedDays: [DayOfWeek.MONDAY],
  plannedTime: localWhen.toLocalTime(),
  notificationSchedules: [],
};
export const trackingDiary = {
  id: 'tracking-diary',
  type: { key: 'VOR-PALVERON-INJECTION', name: '', entryTypes: [], mustHavePlan: true },
  whenStarted: day,
  whenCreated: when,
  plans: [{ ...trackingPlan, id: 'plan-2' }, trackingPlan],
};
export const trackingEntry = {
  id: 'tracking-entry',
  trackingDiary,
  type: note.type,
  whenCreated: when,
  createdBy: author,
  revisions: [{ ...revision, id: 'revision-2' }, revision] as const,
  removed: { whenRemoved: when, removedBy: author },
};

export const medicinalProduct = {
  id: 'product',
  identity: {
    sourceId: 'sample',
    sourceVersion: 'sample',
    identifier: '00000000-0000-4000-8000-000000000001',
  },
  name: '',
  routes: [],
  dosages: [],
};

const planType = {
  key: 'KNEE',
  urlSlug: 'knee',
  exerciseTypes: [],
  defaultNumberOfSessions: 1,
  defaultExerciseSessionSchedules: new Map(),
};
const unchanged = (value: JsonValue) => value;
registerExerciseSerialisationConfig('STRETCH', {
  exerciseIdentifier: 'STRETCH',
  settingKeyToApiKey: new Map([['seconds', { key: 'DURATION', optional: false }]]),
  settingValueToApiValue: new Map([['seconds', unchanged]]),
  apiKeyToSettingKey: new Map([['DURATION', { key: 'seconds', optional: false }]]),
  apiValueToSettingValue: new Map([['DURATION', unchanged]]),
});
export const exercisePlan = createDailyExercisePlan({
  id: 'exercise-plan',
  type: planType,
  effectiveFrom: when,
  numberOfSessions: 2,
  exerciseSets: [
    { id: 'set-1', numberOfReps: 10, exercise: { key: 'STRETCH', seconds: 30 } },
    { id: 'set-2', numberOfReps: 0, exercise: { key: 'STRETCH', seconds: 30 } },
  ],
});

const task = {
  id: 'PLAN::TASK',
  name: '',
  canBeSkipped: true,
  task: { type: 'read-content', contentLocation: { packageId: 'package', id: 'article' } },
} as const;
export const programmeTaskDone = { id: 'done', task, when };
export const programme = {
  id: 'programme',
  plan: {
    id: 'PLAN',
    name: '',
    strapline: '',
    content: { leadImage: { blurHash: '', source: [] }, summary: '' },
    shouldBeCompletedAtLeastOnce: false,
    parts: [{ id: 'PLAN::PART', name: '', progressLabel: '', tasks: [task] }],
  },
  whenStarted: when,
  whenFinishedOrAbandoned: when,
  completedTasks: [programmeTaskDone],
  skippedTasks: [],
};
export const patientTask = {
  id: 'patient-task',
  displayName: '',
  whenCreated: when,
  task: task.task,
};

export const symptomTracker = {
  id: 'tracker',
  start: when,
  end: when,
  observations: [{ id: 'observation', whenObserved: when, intensity: 3 }],
  symptom: { name: 'Café', situation: 'Crowds' },
};

export const file = {
  id: 'file',
  name: 'Résumé 2.pdf',
  mimeType: 'application/pdf',
  size: 4,
  whenCreated: when,
  pathToFile: `${files.documents}/file.pdf`,
};
