import { startClinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { SyncItemType } from '@ql/domain/outbox';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { asyncAction } from '@ql/state/kit';
import { takeEvery } from 'typed-redux-saga';
import { expect, test } from 'vitest';

import type { SagaDependencies } from '../start-up';
import { openTestPhone } from '../testing';
import { keepRecords } from '.';

const load = asyncAction<void, readonly CBTSymptomTracker[]>('@@test/LOAD');
const record = asyncAction<string, CBTSymptomTracker>('@@test/RECORD');

test('a record reaches the clinic, and is there after the next login', async () => {
  const clinic = await startClinic();
  const loaded: (readonly string[])[] = [];
  const open = () =>
    openTestPhone(clinic, 'kept', {
      kept: {
        *run(dependencies: SagaDependencies) {
          yield* takeEvery(load.success, ({ payload }) => {
            loaded.push(payload.map(({ symptom }) => symptom.name));
          });
          yield* keepRecords(dependencies, {
            type: StoredCBTSymptomTracker,
            itemType: SyncItemType.CBTSymptomTracker_Start,
            load,
            record,
            make: (name) => ({
              id: 'worry',
              start: ZonedDateTime.now(boundClock()),
              symptom: { name, situation: 'At night' },
              observations: [],
            }),
          });
        },
      },
    });

  const phone = await open();
  await phone.signIn('lars@example.org');
  phone.dispatch(record.request('Worry'));
  await phone.pass(5);
  const { records } = clinic.account('lars@example.org').patient;
  expect(Object.values(records)).toContainEqual(expect.objectContaining({ name: 'Worry' }));
  phone.end();

  const restarted = await open();
  await restarted.pass(1);
  expect(loaded).toEqual([[], ['Worry']]);
  restarted.end();
  await clinic.stop();
});
