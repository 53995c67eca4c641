import { ZonedDateTime } from '@ql/core/dates';
import type { MedicationSchedule, PendingAdministration } from '@ql/domain/medication';
import createSagaMiddleware from 'redux-saga';
import { put, takeEvery } from 'redux-saga/effects';
import { beforeEach, expect, test } from 'vitest';

import { createReduxStore, type ReduxStore } from '../store';
import { medicationActions, type AdministrationRecord } from '.';

const at = (time: string) => ZonedDateTime.parse(`2024-03-05T${time}`);

const product = {
  id: 'ibuprofen',
  identity: { sourceId: 'dmd', sourceVersion: '1', identifier: '1' },
  name: 'Ibuprofen 200mg tablets',
  routes: [],
  dosages: [],
};

const schedule: MedicationSchedule = {
  id: 'mornings',
  startDate: at('00:00Z'),
  medicinalProduct: product,
  scheduledAdministration: { kind: 'DAILY', times: [], notificationSchedules: [] },
};

const due = (time: string): PendingAdministration => ({ date: at(time), schedule });

const taken = (id: string, time = '08:05Z'): AdministrationRecord => ({
  id,
  type: 'administration',
  recordedAt: at(time),
  medicinalProduct: product,
});

let store: ReduxStore;
const medication = () => store.getState().medication;

beforeEach(() => {
  store = createReduxStore();
});

test('doses are due latest first, and the one that was recorded is due no more', () => {
  // The second is the same moment as the first.
  const doses = [due('08:00Z'), due('09:00+01:00'), due('20:00Z')] as const;
  store.dispatch(medicationActions.loadPendingAdministrations.success(doses));
  expect(medication().pendingAdministrations).toEqual([doses[2], doses[0], doses[1]]);

  const missedAdministration = {
    ...taken('missed'),
    type: 'missedAdministration',
    scheduleId: schedule.id,
    scheduledAt: at('08:00Z'),
  } as const;
  const record = (pendingAdministration: PendingAdministration) =>
    store.dispatch(
      medicationActions.recordMissedAdministration.success({
        pendingAdministration,
        missedAdministration,
      }),
    );
  // As a card holds it that was made before the last load.
  record({ ...doses[0] });
  expect(medication().pendingAdministrations).toEqual([doses[2], doses[1]]);
  expect([...medication().administrations.keys()]).toEqual(['missed']);
});

test('a load of one day keeps what is held of others', () => {
  const load = medicationActions.loadAdministrations.success;
  store.dispatch(load([taken('old'), taken('today')]));
  const corrected = taken('today', '09:00Z');
  store.dispatch(load([corrected]));
  expect([...medication().administrations.keys()]).toEqual(['old', 'today']);
  expect(medication().administrations.get('today')).toBe(corrected);
});

test('a new medicine is listed once, by the name that the patient gave it', () => {
  const { createSchedule, loadUserMedication } = medicationActions;
  const named = {
    product,
    schedule,
    knownAs: { id: 'name', name: 'Red ones', medicinalProduct: product },
  };
  const sagas = createSagaMiddleware();
  store = createReduxStore(sagas);
  sagas.run(function* () {
    yield takeEvery(loadUserMedication.request, function* () {
      yield put(loadUserMedication.success([named]));
    });
    yield takeEvery(createSchedule.request, function* () {
      yield put(loadUserMedication.request());
      yield put(createSchedule.success(schedule));
    });
  });
  store.dispatch(createSchedule.request({ schedule, name: 'Red ones' }));
  expect(medication().userMedication).toEqual([named]);

  const other = { ...schedule, id: 'evenings' };
  store.dispatch(createSchedule.success(other));
  expect(medication().userMedication).toEqual([named, { product, schedule: other }]);
});

test('a finished schedule leaves the list, and one without an end is refused', () => {
  const finish = medicationActions.finishSchedule.success;
  store.dispatch(
    medicationActions.loadUserMedication.success([{ product }, { product, schedule }]),
  );
  expect(() => store.dispatch(finish(schedule))).toThrow('No end date on schedule');
  store.dispatch(finish({ ...schedule, endDate: at('12:00Z') }));
  expect(medication().userMedication).toEqual([{ product }]);
});
