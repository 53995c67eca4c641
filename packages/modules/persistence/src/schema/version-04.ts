import { next } from './next';
import { schemaVersion3 } from './version-03';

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
