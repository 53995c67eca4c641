import { throwIfUndefined } from '@ql/core/errors';
import type { Measurement, MeasurementType } from '@ql/domain/measurements';
import { countDecimalPlaces } from '@ql/domain/questions';
import { psa, weight } from '@ql/frontend/measurements';
import type { Database } from '@ql/persistence/database';
import { StoredMeasurement } from '@ql/persistence/measurements';
import { random } from '@ql/platform/random';

import { clamped, historySection, randomWhole, type History } from './history';

const types = [weight.type, psa.type];

/** One every five to ten days, each within a tenth of the one before. */
function measurementsOf(type: MeasurementType, { start, end }: History): readonly Measurement[] {
  const { expectedUnitConfigs: configs } = type.question;
  const { unit, ...limits } = throwIfUndefined(configs[randomWhole(0, configs.length - 1)]);
  const minimum = throwIfUndefined(limits.minimum);
  const maximum = throwIfUndefined(limits.maximum);
  const decimals = Math.max(...[minimum, maximum].map(countDecimalPlaces));
  const measurements: Measurement[] = [];
  let amount = minimum + Math.random() * (maximum - minimum);
  for (let when = start; when.isBefore(end); when = when.plusDays(randomWhole(5, 10))) {
    const value = clamped(Number(amount.toFixed(decimals)), minimum, maximum);
    measurements.push({
      id: random.uuid(),
      type,
      whenMeasured: when,
      whenRecorded: when.plusMinutes(5),
      quantity: { value, unit },
    });
    amount = value * (0.9 + 0.2 * Math.random());
  }
  return measurements;
}

export const storeDummyMeasurements = (database: Database, history: History) =>
  database.write(() => {
    for (const type of types) {
      if (history.isReplacing) {
        database.delete(database.objects(StoredMeasurement, { where: { type: type.key } }));
      }
      for (const measurement of measurementsOf(type, history)) {
        database.create(StoredMeasurement, StoredMeasurement.from(measurement));
      }
    }
  });

export const DummyMeasurements = historySection({
  title: '📏 Measures',
  noun: 'measurements',
  names: types.map(({ key }) => key),
  replacesAtFirst: true,
  store: storeDummyMeasurements,
});
