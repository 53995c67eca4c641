import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { reporting } from '@ql/platform/reporting/memory';
import { expect, test } from 'vitest';

import type { Property } from '../database';
import { latestSchemaObjects } from '../schema';
import { StoredCBTSymptomObservation, StoredCBTSymptomTracker } from '../symptom-trackers';
import { reopened } from '../testing';
import {
  filled,
  int,
  localDateTime,
  nonZero,
  optional,
  text,
  trimmed,
  zonedDateTime,
  type RecordType,
} from '.';

const isRecordType = (type: object): type is RecordType<unknown, unknown, unknown> =>
  'fields' in type;

// A link may be null in any case, so a "?" after an object type says nothing.
const comparable = (type: string) => type.replace(/^(Realm\w+)\?$/, '$1');

const typesOf = (fields: Readonly<Record<string, Property>>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, field]) => [
      name,
      comparable(typeof field === 'string' ? field : field.type),
    ]),
  );

test('each record class has the fields of its stored type', () => {
  const types = latestSchemaObjects.filter(isRecordType);
  expect(types).toHaveLength(86);
  for (const { schema, fields } of types) {
    expect(typesOf(fields), schema.name).toEqual(typesOf(schema.properties));
  }
});

// Written as, and read back: absent, an empty or zero value, a blank one, and one with blanks around it.
test.each([
  ['optional', optional(text), [null, '', ' ', ' a '], ['', ' ', ' a ']],
  ['filled', filled(text), [null, null, ' ', ' a '], [undefined, ' ', ' a ']],
  ['trimmed', trimmed, [null, null, null, 'a'], ['', ' ', ' a ']],
])('%s texts', (_, codec, written, read) => {
  expect([undefined, '', ' ', ' a '].map(codec.store)).toEqual(written);
  expect(codec.restore(null, undefined)).toBeUndefined();
  expect(['', ' ', ' a '].map((stored) => codec.restore(stored, undefined))).toEqual(read);
});

test('a number that may not be zero', () => {
  const codec = nonZero(int);
  expect([undefined, 0, 2].map(codec.store)).toEqual([null, null, 2]);
  expect([null, 0, 2].map((stored) => codec.restore(stored, undefined))).toEqual([undefined, 0, 2]);
});

test.each([
  '1900-01-01T00:00Z',
  '2025-06-25T16:03:43.373+01:00[Europe/London]',
  '2024-10-27T01:30+01:00[Europe/London]',
  '2024-10-27T01:30Z[Europe/London]',
  '2024-03-05T09:30:15.000000001-09:30',
  '1840-01-01T00:00-00:01:15[Europe/London]',
])('%s is read as the date library reads it', (stored) => {
  const time = zonedDateTime.restore(stored, undefined);
  expect(time.equals(ZonedDateTime.parse(stored))).toBe(true);
  expect(time.toString()).toBe(stored);
});

test.each(['2024-10-27T01:30', '2024-02-29T23:59:59.000000001', '+12024-03-05T09:30'])(
  '%s, which has no zone, too',
  (stored) => {
    const time = localDateTime.restore(stored, undefined);
    expect(time.equals(LocalDateTime.parse(stored))).toBe(true);
    expect(time.toString()).toBe(stored);
  },
);

test('an entry that can’t be read hides no other, and stays when the list is written', async () => {
  const start = ZonedDateTime.parse('2024-03-05T09:30Z');
  const observation = (id: string) => ({ id, whenObserved: start, intensity: 1 });
  const observations = ['a', 'b'].map(observation);
  const tracker = { id: 'tracker', start, observations, symptom: { name: '', situation: '' } };
  const database = await reopened((database) =>
    database.create(StoredCBTSymptomTracker, StoredCBTSymptomTracker.from(tracker)),
  );
  const read = () =>
    database.objects(StoredCBTSymptomTracker)[0]?.toDomainObject().observations ?? [];
  const change = (whenObserved: string) =>
    database.write(() => database.set(StoredCBTSymptomObservation, 'a', { whenObserved }));

  change('?');
  expect(read()).toEqual([observation('b')]);
  const written = { ...tracker, observations: [...read(), observation('c')] };
  database.write(() =>
    database.create(StoredCBTSymptomTracker, StoredCBTSymptomTracker.from(written), 'update'),
  );
  expect(read()).toEqual(['b', 'c'].map(observation));
  expect(reporting.reports).toHaveLength(1);
  change(start.toString());
  expect(read()).toEqual(['a', 'b', 'c'].map(observation));
});
