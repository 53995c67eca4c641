import { IllegalStateError } from '@ql/core/errors';
import { ifReadable } from '@ql/core/reporting';

import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions, type OutboxRow } from './steps';
import { rheumatologyClinics } from './version-03';
import { schemaVersion7 } from './version-07';

export const schemaVersion8 = next(schemaVersion7, {
  realmGripStrengthMeasurement: null,
  realmQLRAGripStrengthMeasurement: {
    name: 'RealmQLRAGripStrengthMeasurement',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenCompleted: 'string',
      leftHandStrengthInGrams: 'int?',
      rightHandStrengthInGrams: 'int?',
    },
  },
  realmQLRAThermalImage: {
    name: 'RealmQLRAThermalImage',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenTaken: 'string',
      pathToFile: 'string',
      mimeType: 'string',
      whenCreated: 'string',
      comment: 'string?',
    },
  },
  realmSynchronisation: { add: { payloadTooLargeErrorCount: 'int' } },
});

const hands = new Map([
  ['leftHand', 'leftHandStrengthInGrams'],
  ['rightHand', 'rightHandStrengthInGrams'],
]);

interface Value {
  readonly name: string;
  readonly value: number;
}

function strengthsIn(values: string) {
  const measured = ifReadable(values, (text): readonly Value[] => JSON.parse(text)) ?? [];
  return Object.fromEntries(
    measured.map(({ name, value }) => {
      const field = hands.get(name);
      if (field) return [field, value];
      throw new IllegalStateError(`Unrecognised value name in old grip strength measure: ${name}`);
    }),
  );
}

function completeProductOptions(now: Migration) {
  const [clinic] = now.objects<{ id: string }>('RealmClinic', { limit: 1 });
  if (!clinic) return;
  const thermalImage = rheumatologyClinics.includes(clinic.id);
  changeProductOptions(now, (options: { readonly qlra?: object }) => ({
    ...options,
    qlra: { ...options.qlra, thermalImage },
    relatedApps: [],
  }));
}

interface GripStrength {
  readonly id: string;
  readonly whenCompleted: string;
  readonly values: string;
}

export const schemaVersion8MigrationFunction: MigrationFunction = (old, now) => {
  now.deleteType('RealmAssessmentScore');
  now.deleteType('RealmProductFeatures');
  const measurements = old.objects<GripStrength>('RealmGripStrengthMeasurement');
  for (const { id, whenCompleted, values } of measurements) {
    const strengths = strengthsIn(values);
    now.create('RealmQLRAGripStrengthMeasurement', { id, whenCompleted, ...strengths });
  }
  now.deleteType('RealmGripStrengthMeasurement');
  completeProductOptions(now);
  for (const row of now.objects<OutboxRow>('RealmSynchronisation')) {
    const tooLarge = row.statusCodeErrorCounts.find(({ statusCode }) => statusCode === 413);
    if (tooLarge) now.update(row, { payloadTooLargeErrorCount: tooLarge.count });
  }
};
