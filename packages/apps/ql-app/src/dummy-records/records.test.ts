import { phoneOfEachTest } from '@ql/application/testing';
import { boundClock } from '@ql/core/container';
import { ChronoUnit, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerAssessmentType } from '@ql/domain/assessments';
import { registerMeasurementType } from '@ql/domain/measurements';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import type { RecordClass } from '@ql/persistence/database';
import { StoredMeasurement } from '@ql/persistence/measurements';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { expect, test } from 'vitest';

import { assessments } from '../assessments';
import { measurements } from '../measurements';
import { spanOf } from './history';
import { storeDummyMeasurements } from './measurements';
import { storeDummyQuestionnaires } from './questionnaires';
import { storeDummyTrackers } from './symptom-trackers';
import { dummySymptoms } from './symptoms';

assessments.forEach(registerAssessmentType);
[...measurements.keys()].forEach(registerMeasurementType);

const { phone } = phoneOfEachTest('everything@example.org');

const count = (type: RecordClass<object>) => phone().database.objects(type).length;

test.each([
  ['measurements', storeDummyMeasurements, StoredMeasurement, [74, 146]],
  ['questionnaires', storeDummyQuestionnaires, StoredCompletedAssessment, [350, 456]],
] as const)('%s of a year, in place of earlier ones or beside them', (_, store, type, range) => {
  const { database } = phone();
  const year = throwIfUndefined(spanOf('52 weeks', '0'));
  store(database, { ...year, isReplacing: true });
  const stored = count(type);
  expect(stored).toBeGreaterThanOrEqual(range[0]);
  expect(stored).toBeLessThanOrEqual(range[1]);

  const none = throwIfUndefined(spanOf('0', '0'));
  store(database, { ...none, isReplacing: false });
  expect(count(type)).toBe(stored);
  store(database, { ...year, isReplacing: false });
  expect(count(type)).toBeGreaterThan(stored);
  store(database, { ...none, isReplacing: true });
  expect(count(type)).toBe(0);
  expect(spanOf('', '0')).toBeUndefined();
  expect(count(StoredSynchronisation)).toBe(0);
});

test('symptom trackers whose last day is today, unless they are stopped', () => {
  const { database } = phone();
  const store = (isClearing: boolean) =>
    storeDummyTrackers(dummySymptoms, { isClearing, runsUpToNow: true }, database, boundClock());
  store(false);
  store(false);
  expect(count(StoredCBTSymptomTracker)).toBe(32);
  store(true);
  const trackers = database.objects(StoredCBTSymptomTracker).map((row) => row.toDomainObject());
  const now = ZonedDateTime.now(boundClock());
  expect(
    trackers.map(({ observations, end }) => {
      const last = throwIfUndefined(observations.at(-1)).whenObserved;
      return [observations.length, end === undefined, last.until(now, ChronoUnit.DAYS) === 0];
    }),
  ).toEqual(dummySymptoms.map((row) => [row.observations, !row.isStopped, !row.isStopped]));
  expect(count(StoredSynchronisation)).toBe(0);
});
