import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import {
  MassUnit,
  registerMeasurementType,
  type Measurement,
  type MeasurementType,
} from '@ql/domain/measurements';
import { createValidator, QuantityQuestion } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredMeasurement, StoredQLRAThermalImage } from '.';

const type: MeasurementType = {
  key: 'WEIGHT',
  question: new QuantityQuestion('Weight', '', [], 1),
  questionInformation: { identifier: 'Information', information: '' },
  questionResponsesValidator: createValidator(() => new Map()),
};
registerMeasurementType(type);

test('a measurement in the unit in which it was entered', async () => {
  const measurement: Measurement = {
    id: 'm',
    type,
    whenMeasured: ZonedDateTime.parse('2024-03-05T09:30+01:00[Europe/Paris]'),
    whenRecorded: ZonedDateTime.parse('2024-03-05T10:00Z'),
    quantity: { value: 165.5, unit: MassUnit.POUND },
  };
  expect(await afterRestart(StoredMeasurement, measurement)).toEqual(measurement);
  const row = StoredMeasurement.from(measurement);
  expect(row.quantity).toBe('{"value":165.5,"unit":"POUND"}');
  const unknown = { ...row, quantity: '{"value":1,"unit":"OUNCE"}' };
  expect(() => StoredMeasurement.restore(unknown, undefined)).toThrow("Couldn't convert OUNCE");
});

test('the file of a thermal image has its time in UTC', async () => {
  const file = { name: 'a.jpg', mimeType: 'image/jpeg', size: 1200, pathToFile: '/old/a.jpg' };
  const whenCreated = ZonedDateTime.parse('2021-03-04T10:00+01:00[Europe/Paris]');
  const image = {
    id: 'i',
    whenTaken: LocalDateTime.parse('2021-03-04T10:00'),
    file: { ...file, whenCreated },
  };
  expect(StoredQLRAThermalImage.from(image).whenCreated).toBe('2021-03-04T09:00:00Z');
  expect(await afterRestart(StoredQLRAThermalImage, image)).toEqual({
    ...image,
    file: { ...file, whenCreated: ZonedDateTime.parse('2021-03-04T09:00Z') },
  });
});
