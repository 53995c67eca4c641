import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeJson, forgetUnknownErrors, type OutboxRow, trimAll } from './steps';
import { schemaVersion9 } from './version-09';

export const schemaVersion10 = next(schemaVersion9, {
  realmProduct: null,
  realmNotification: { add: { actionURL: 'string?' } },
  realmNotificationSchedule: { add: { actionURL: 'string?' } },
  realmAssignedProduct: {
    name: 'RealmAssignedProduct',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string', logo: 'string', newlyAssigned: 'bool' },
  },
});

interface Product {
  readonly id: string;
  readonly name: string;
  readonly logo: string;
}

export const schemaVersion10MigrationFunction: MigrationFunction = (old, now) => {
  trimAll(now, 'RealmNotification', 'actionURL');
  trimAll(now, 'RealmNotificationSchedule', 'actionURL');
  changeJson(
    now,
    'RealmInvoluntaryEvent',
    'responses',
    (answers: readonly object[], { whenOccurred }) => [
      { questionId: 'WhenOccurred', value: { type: 'datetime', value: whenOccurred } },
      ...answers,
    ],
  );
  for (const product of old.objects<Product>('RealmProduct')) {
    now.create('RealmAssignedProduct', { ...product, newlyAssigned: false });
  }
  now.deleteType('RealmProduct');
  const where = { itemType: 'Measurement' };
  for (const row of now.objects<OutboxRow>('RealmSynchronisation', { where })) {
    if (now.object('RealmQLRAGripStrengthMeasurement', row.localId)) {
      now.update(row, { itemType: 'GripStrengthMeasurement' });
    }
  }
  forgetUnknownErrors(now, 1);
};
