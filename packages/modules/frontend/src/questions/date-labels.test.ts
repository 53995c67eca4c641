import {
  clearGlobalContainer,
  COMMON_TYPES,
  Container,
  setGlobalContainer,
} from '@ql/core/container';
import { Clock, Instant, LocalDateTime, ZoneId } from '@ql/core/dates';
import { beforeEach, expect, test } from 'vitest';

import { dateSelectLabel } from './date-labels';

beforeEach(() => {
  const container = new Container();
  const now = Instant.parse('2024-01-01T00:30:00Z');
  container.bind(COMMON_TYPES.Clock, Clock.fixed(now, ZoneId.of('Europe/London')));
  setGlobalContainer(container);
  return clearGlobalContainer;
});

test.each([
  ['2024-01-01T09:05', 'Today at 09:05'],
  ['2023-12-31T23:59', 'Yesterday at 23:59'],
  ['2024-03-05T14:30', '05 March at 14:30'],
  ['2023-12-28T08:00', '28 Dec 2023 at 08:00'],
])('%s is shown as "%s"', (moment, label) => {
  expect(dateSelectLabel(LocalDateTime.parse(moment))).toBe(label);
});
