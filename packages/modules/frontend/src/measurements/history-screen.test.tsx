import { phoneOfEachTest } from '@ql/application/testing';
import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { MassUnit, registerMeasurementType } from '@ql/domain/measurements';
import { StoredMeasurement } from '@ql/persistence/measurements';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { registerMeasurementLook } from './registry';
import { MeasurementHistoryScreen, weight } from '.';

registerMeasurementType(weight.type);
registerMeasurementLook(weight.type, weight.look);

const { phone, restart } = phoneOfEachTest('everything@example.org');

test('histories that open have more than the latest records of the login, and read them once', async () => {
  const { database } = phone();
  const now = ZonedDateTime.now(boundClock());
  const quantity = { value: 72_500, unit: MassUnit.GRAM };
  database.write(() => {
    for (let day = 0; day < 8; day++) {
      const [whenMeasured, whenRecorded] = [now.minusDays(day), now];
      const measured = { id: `${day}`, type: weight.type, whenMeasured, whenRecorded, quantity };
      database.create(StoredMeasurement, StoredMeasurement.from(measured));
    }
  });
  await restart();
  const reading = vi.spyOn(phone().database, 'portions');
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <MeasurementHistoryScreen />
        <MeasurementHistoryScreen />
      </ThemeContext>
    </Provider>,
  );
  expect(screen.getAllByText('Weight')).toHaveLength(16);
  expect(reading).toHaveBeenCalledOnce();
});
