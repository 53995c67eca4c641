import { measurement } from '@ql/api/samples';
import { registerMeasurementType } from '@ql/domain/measurements';
import { StoredMeasurement } from '@ql/persistence/measurements';
import { measurementRecords, measuresActions } from '@ql/state/measurements';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test, vi } from 'vitest';

import { phoneOfEachTest } from '../testing';

registerMeasurementType(measurement.type);

const { clinic, phone, restart } = phoneOfEachTest('everything@example.org');

const known = () => measurementRecords.recordsIn(phone().state());
const readAll = () => phone().dispatch(measuresActions.loadMeasurements.request('all'));

/** One each day, for four months. */
async function keepMonths() {
  const { database } = phone();
  database.write(() => {
    for (let day = 0; day < 120; day++) {
      const whenMeasured = measurement.whenMeasured.plusDays(day);
      const row = StoredMeasurement.from({ ...measurement, id: `${day}`, whenMeasured });
      database.create(StoredMeasurement, row);
    }
  });
  await restart();
}

test('a record reaches the clinic, and is there after the next login', async () => {
  phone().dispatch(measuresActions.recordMeasurement.request(measurement));
  await phone().pass(5);
  const { records } = clinic().account('everything@example.org').patient;
  expect(Object.values(records)).toContainEqual(expect.objectContaining({ type: 'WEIGHT' }));
  const ids = () => [...known().byId.keys()];
  const before = ids();
  await restart();
  expect(ids()).toEqual(before);
});

test('a login reads the latest records, a screen all of them, and the next login changes nothing', async () => {
  await keepMonths();
  expect(known().extent).toBe('latest');
  expect([...known().byId.keys()].toSorted()).toEqual(['117', '118', '119']);
  readAll();
  expect(known().extent).toBe('all');
  expect([...known().byId.keys()]).toEqual(Array.from({ length: 120 }, (_, day) => `${day}`));
  const all = known();
  phone().dispatch(measuresActions.loadMeasurements.request('latest'));
  expect(known()).toBe(all);
});

test('presses get through while all is read, and whoever signs out leaves nothing behind', async () => {
  await keepMonths();
  const now = Date.now();
  const slow = vi.spyOn(Date, 'now');
  for (let look = 0; look < 100; look++) slow.mockReturnValueOnce(now + 20 * look);
  readAll();
  expect(known()).toMatchObject({ extent: 'latest', byId: { size: 50 } });
  phone().dispatch(authenticationActions.logout.success());
  await phone().pass(1);
  expect(known().byId.size).toBe(0);
});
