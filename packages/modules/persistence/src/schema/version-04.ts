import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeJson } from './steps';
import { schemaVersion3 } from './version-03';
import { aids, questions } from './version-04-questions';

export const schemaVersion4 = next(schemaVersion3, {
  realmProductFeatures: null,
  realmGoal: {
    name: 'RealmGoal',
    primaryKey: 'id',
    properties: { id: 'string', title: 'string', tasks: 'RealmGoalTask[]', whenCreated: 'string' },
  },
  realmGoalTask: {
    name: 'RealmGoalTask',
    primaryKey: 'id',
    properties: { id: 'string', title: 'string' },
  },
  realmGoalCompletedTask: {
    name: 'RealmGoalCompletedTask',
    primaryKey: 'id',
    properties: { id: 'string', goal: 'RealmGoal', task: 'RealmGoalTask', taskDate: 'string' },
  },
  realmGoalFailedTask: {
    name: 'RealmGoalFailedTask',
    primaryKey: 'id',
    properties: { id: 'string', goal: 'RealmGoal', task: 'RealmGoalTask', taskDate: 'string' },
  },
  realmDiary: {
    name: 'RealmDiary',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', startDate: 'string', entries: 'RealmDiaryEntry[]' },
  },
  realmFinishedDiary: {
    name: 'RealmFinishedDiary',
    primaryKey: 'id',
    properties: {
      id: 'string',
      type: 'string',
      startDate: 'string',
      whenCompleted: 'string',
      entries: 'RealmDiaryEntry[]',
    },
  },
  realmDiaryEntry: {
    name: 'RealmDiaryEntry',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', when: 'string', responses: 'string' },
  },
  realmProduct: {
    name: 'RealmProduct',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string', logo: 'string' },
  },
  realmProductOptions: { name: 'RealmProductOptions', properties: { json: 'string' } },
  realmPackage: { add: { resourceLocation: { type: 'string', indexed: true } } },
});

interface ProductFeatures {
  readonly assessment: readonly string[];
  readonly content: boolean;
  readonly episode: boolean;
  readonly medication: boolean;
  readonly message: boolean;
  readonly qlra: { readonly gripStrengthMeasurement: boolean };
}

const productOptionsFor = (features: ProductFeatures) => ({
  assessments: features.assessment,
  content: features.content
    ? [{ id: 'QLRA', resourceLocation: 'https://files.example.org/content/qlra.json' }]
    : [],
  diaries: [],
  episodes: features.episode ? ['FLARE'] : [],
  exercises: [],
  goals: false,
  medication: features.medication,
  messaging: features.message ? 'UnidirectionalClinicToPatientOnly' : undefined,
  qlra: { gripStrengthMeasurement: features.qlra.gripStrengthMeasurement },
});

interface Answer {
  readonly questionId: string;
  readonly value: { readonly value: readonly number[] };
}

function renamed(answer: Answer, type: string) {
  const names = questions.get(type);
  if (!names) throw new IllegalStateError(`Unhandled AssessmentType key ${type}`);
  const questionId = names.find((_, number) => `${number}` === answer.questionId);
  if (!questionId) {
    throw new IllegalStateError(`Unhandled Question identifier key ${answer.questionId}`);
  }
  if (!questionId.startsWith('AidsOrDevices')) return { ...answer, questionId };
  const value = answer.value.value.flatMap((number) => aids[number] ?? []);
  return { ...answer, questionId, value: { type: 'string[]', value } };
}

export const schemaVersion4MigrationFunction: MigrationFunction = (old, now) => {
  const features = readable(
    old.objects<{ json: string }>('RealmProductFeatures'),
    ({ json }): ProductFeatures => JSON.parse(json),
  );
  for (const each of features) {
    now.create('RealmProductOptions', { json: JSON.stringify(productOptionsFor(each)) });
  }
  changeJson(
    now,
    'RealmCompletedAssessment',
    'responses',
    (answers: readonly Answer[], { type = '' }) => answers.map((answer) => renamed(answer, type)),
  );
  now.delete(now.objects('RealmPackage'));
};
