import { Duration } from '@ql/core/dates';
import { device } from '@ql/platform/device/memory';
import { expect, test } from 'vitest';

import { readAmount, readMinutes, readNumber, type NumberLimits, type Typed } from './typed-values';

const kilograms = { decimalPlaces: 2, min: 0, max: 300, unitName: 'kg' };
const wholes = { decimalPlaces: 0 };

test.each<[text: string, limits: NumberLimits, result: Typed<number>]>([
  ['', kilograms, {}],
  [' 12. ', kilograms, { value: 12 }],
  ['300', kilograms, { value: 300 }],
  ['-1', kilograms, { message: 'Please enter a minimum of 0 kg' }],
  ['300.5', kilograms, { message: 'Please enter a maximum of 300 kg' }],
  [
    '1.234',
    kilograms,
    { message: 'Please only enter up to 2 decimal places, for example: 1.23 kg' },
  ],
  ['2.5', wholes, { message: 'Please enter whole numbers only' }],
])('the number "%s"', (text, limits, result) => {
  expect(readNumber(text, limits)).toEqual(result);
});

test.each([' ', '.', '1,5', '0x10', '1e3', 'Infinity', '9'.repeat(400)])(
  '"%s" is no number',
  (text) => {
    expect(readNumber(text, wholes)).toEqual({ message: 'Please enter a number' });
  },
);

const nap = { minimum: Duration.ofMinutes(10), maximum: Duration.ofHours(2) };

test.each([
  ['90', { value: Duration.ofMinutes(90) }],
  ['5', { message: 'Please enter a minimum of 10 minutes' }],
  ['121', { message: 'Please enter a maximum of 120 minutes' }],
  ['1.5', { message: 'Please enter whole numbers only' }],
  ['9'.repeat(16), { message: 'Please enter a number of minutes' }],
])('%s minutes', (text, result) => {
  expect(readMinutes(text, nap)).toEqual(result);
});

test.each([
  ['12.5', { value: 12.5, messages: [] }],
  ['', { messages: ['No CRP value provided'] }],
  ['0.5', { value: 0.5, messages: ['0.5 is less than the minimum of 1'] }],
  ['400a', { messages: ['400a is greater than the maximum of 300', 'invalid characters'] }],
  ['٤٠٠', { value: 400, messages: ['٤٠٠ is greater than the maximum of 300'] }],
  ['.', { messages: ['invalid characters'] }],
  ['+3', { messages: ['invalid characters'] }],
])('the amount "%s"', (text, result) => {
  expect(readAmount(text, { minimum: 1, maximum: 300 })).toEqual(result);
});

test.each([
  [',', '5,4', 5.4],
  [',', '12,', 12],
  [',', '5.4', 5.4],
  [',', '1,000', undefined],
  ['٫', '٥٫٤', 5.4],
  ['٫', '۵,۴', 5.4],
  ['.', '५.४', 5.4],
  ['.', '৫.৪', 5.4],
  ['.', '٥,٤', undefined],
])('where "%s" is the decimal sign, "%s" is %s', (sign, text, value) => {
  device.decimalSign = () => sign;
  expect(readNumber(text, kilograms).value).toBe(value);
});

test('an iPhone that tells a point may have another sign on its number pad', () => {
  device.isIOS = true;
  device.decimalSign = () => '.';
  const read = (text: string) => readNumber(text, kilograms).value;
  expect(['0,5', '٠٫٥', '0.5', '1,000'].map(read)).toEqual([0.5, 0.5, 0.5, undefined]);
});
