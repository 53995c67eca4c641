import { beforeEach, expect, test } from 'vitest';

import { clearGlobalContainer, COMMON_TYPES, Container, setGlobalContainer } from '../container';
import { Clock, Duration, Instant, LocalDate, Period, ZonedDateTime, ZoneId } from '../dates';
import {
  formatDate,
  formatDateTime,
  formatTemporalAmount,
  getPrintableFrequency,
  getPrintableFrequencyPeriodDescription,
  StandardDateFormat,
  toCommaSeperatedString,
} from '.';

beforeEach(() => {
  const container = new Container();
  const now = Instant.parse('2024-02-03T09:05:00Z');
  container.bind(COMMON_TYPES.Clock, Clock.fixed(now, ZoneId.of('Europe/London')));
  setGlobalContainer(container);
  return clearGlobalContainer;
});

test.each([
  [undefined, '3 February'],
  [StandardDateFormat.LongDateWithDayAndYear, 'Saturday, 3 February 2024'],
  [StandardDateFormat.ShortDateWithDay, 'Sat, 3 Feb'],
  [StandardDateFormat.RelativeToNow, 'a few seconds ago'],
])('today as %s', (format, text) => {
  expect(formatDate(LocalDate.parse('2024-02-03'), format)).toBe(text);
});

test.each([
  ['2024-02-03T12:05:00+01:00[Europe/Paris]', 'in 2 hours'],
  ['2024-01-31T09:05:00Z', '3 days ago'],
  ['2022-02-03T09:05:00Z', '2 years ago'],
])('%s, told from now: %s', (text, phrase) => {
  expect(formatDate(ZonedDateTime.parse(text), StandardDateFormat.RelativeToNow)).toBe(phrase);
});

test('times are in lower case, before or after the date', () => {
  const noon = ZonedDateTime.parse('2024-02-03T12:00:00Z');
  expect(formatDateTime(noon)).toBe('12:00 pm, 3 February');
  expect(formatDateTime(noon, StandardDateFormat.ShortDate, false)).toBe('3 Feb, 12:00 pm');
});

test('periods and amounts of time', () => {
  expect(getPrintableFrequency(Period.ofWeeks(1))).toBe('Weekly');
  expect(() => getPrintableFrequencyPeriodDescription(Period.ofDays(3))).toThrow(
    'Unhandled Period P3D',
  );
  expect(formatTemporalAmount(Period.ofDays(1), 'Long')).toBe('1 day');
  expect(formatTemporalAmount(Duration.ofMinutes(90), 'Long')).toBe('1 hour 30 minutes');
  expect(formatTemporalAmount(Duration.ofMinutes(90), 'Short')).toBe('1 h 30 min');
});

test('names in running text', () => {
  expect(toCommaSeperatedString(['Ann', 'Bo', 'Cy'], true)).toBe(
    '<b>Ann</b>, <b>Bo</b> and <b>Cy</b>',
  );
  expect(toCommaSeperatedString(['Ann', 'Bo'], false, 'or')).toBe('Ann or Bo');
});
