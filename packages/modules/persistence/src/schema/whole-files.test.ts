import { getBuildConfiguration } from '@ql/core/build-configuration';
import { boundClock, COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { defineAssessment, registerAssessmentType } from '@ql/domain/assessments';
import { BooleanQuestion, item } from '@ql/domain/questions';
import { random } from '@ql/platform/random';
import { expect, test, vi } from 'vitest';

import { openStoredDatabase, type Database } from '../database';
import { StoredDiary } from '../diaries';
import { StoredFlare } from '../episodes';
import { StoredMedicationAdministration } from '../medication';
import { StoredUser } from '../people';
import { StoredProgramme } from '../programmes';
import {
  fill,
  objectsOfVersion0,
  objectsOfVersion23,
  registerBladderDiary,
  type OldObjects,
} from '../testing';
import { latestSchemaObjects } from '.';
import { bindClock } from './testing';

vi.spyOn(console, 'warn').mockReturnValue();

registerAssessmentType(
  defineAssessment({
    key: 'RAPID3',
    name: 'Rapid 3',
    description: '',
    items: () => [item(new BooleanQuestion('DressLaceShoesButtons', ''))],
  }),
);
registerBladderDiary();

function isReadable(row: object) {
  if ('toDomainObject' in row && typeof row.toDomainObject === 'function') {
    return row.toDomainObject(boundClock()) !== undefined;
  }
  return false;
}

/** Each record class must be able to read whatever the file holds. */
function readAll(database: Database): readonly string[] {
  return latestSchemaObjects.flatMap((type) => {
    if (!('schema' in type) || type.schema.embedded) return [];
    const rows = database.objects(type);
    expect(rows.every(isReadable), type.schema.name).toBe(true);
    return rows.length ? `${type.schema.name} ${rows.length}` : [];
  });
}

async function latestFrom(version: number, objects: OldObjects) {
  bindClock();
  getGlobalContainer().bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
  const path = random.uuid();
  const old = await openStoredDatabase(version, path);
  fill(old, version, objects);
  old.close();
  return openStoredDatabase(undefined, path);
}

test('a file of the first version', async () => {
  const database = await latestFrom(0, objectsOfVersion0);
  expect(readAll(database)).toEqual([
    'RealmClinic 1',
    'RealmCompletedAssessment 1',
    'RealmFlare 1',
    'RealmPatient 1',
    'RealmSynchronisation 3',
    'RealmUser 1',
  ]);
  const [user] = database.objects(StoredUser);
  expect(user?.toDomainObject()).toMatchObject({ preferredName: 'Zoë' });
  const [flare] = database.objects(StoredFlare);
  expect(flare?.toDomainObject().affectedJoints).toHaveLength(1);
});

test('a file of version 23', async () => {
  const database = await latestFrom(23, objectsOfVersion23('account', 'person'));
  expect(readAll(database)).toEqual([
    'RealmClinic 1',
    'RealmDiary 2',
    'RealmDiaryEntry 4',
    'RealmMedicationAdministration 2',
    'RealmMedicationSchedule 1',
    'RealmMedicinalProduct 3',
    'RealmMedicinalProductForm 1',
    'RealmMedicinalProductRoute 1',
    'RealmMessage 2',
    'RealmPatient 1',
    'RealmProduct 1',
    'RealmProductOptions 1',
    'RealmProgramme 1',
    'RealmProgrammeCompletedTask 2',
    'RealmProgrammePlan 1',
    'RealmSynchronisation 9',
    'RealmUser 1',
  ]);
  const [programme] = database.objects(StoredProgramme);
  const { completedTasks = [] } = programme?.toDomainObject() ?? {};
  expect(completedTasks.map(({ task }) => task.name)).toEqual([
    "What's in the programme?",
    'Sleep patterns',
  ]);
  const diaries = database.objects(StoredDiary).map((row) => row.toDomainObject());
  expect(diaries.map(({ entries }) => entries.length)).toEqual([2, 2]);
  const doses = database.objects(StoredMedicationAdministration).map((row) => row.toDomainObject());
  expect(doses.map(({ medicinalProduct }) => medicinalProduct.form?.name)).toEqual([
    'Tablet',
    'Tablet',
  ]);
});

/** Each time and each text that holds more than words. */
const damaged = (value: unknown): unknown =>
  typeof value === 'string'
    ? value.replace(/^(?:[[{]|\d{4}-).*/, '?')
    : Array.isArray(value)
      ? value.map(damaged)
      : value instanceof Object
        ? Object.fromEntries(Object.entries(value).map(([name, part]) => [name, damaged(part)]))
        : value;

test.each([
  [0, objectsOfVersion0],
  [23, objectsOfVersion23('account', 'person')],
])('a file of version %i in which nothing can be read opens, too', async (version, objects) => {
  const rows = Object.entries(objects).map(([type, each]) => [type, each.map(damaged)]);
  const database = await latestFrom(version, Object.fromEntries(rows));
  expect(database.objects(StoredUser)).toHaveLength(1);
});
