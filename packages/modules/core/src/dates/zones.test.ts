import { expect, test } from 'vitest';

import { LocalDate, ZoneId } from '.';

test.each([
  ['America/Vancouver', '-07:00'],
  ['Canada/Mountain', '-06:00'],
  ['America/Winnipeg', '-05:00'],
  ['Africa/Casablanca', 'Z'],
  ['Europe/London', 'Z'],
])('clocks in %s stand at %s in winter', (zone, offset) => {
  const midwinter = LocalDate.parse('2027-01-01').atStartOfDay(ZoneId.of(zone));
  expect(midwinter.offset().toString()).toBe(offset);
});
