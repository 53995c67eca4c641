import { expect, test } from 'vitest';

import { calendarFileOf } from './calendar-file';

test('no text of an event can begin a line of its own', () => {
  const file = calendarFileOf({
    title: 'Scan; bring water, please\nEND:VEVENT',
    start: new Date('2024-03-05T09:30:00.001Z'),
    end: new Date('2024-03-05T10:30:00.001Z'),
    location: 'C:\\Room 2',
  });
  expect(file.split('\r\n')).toEqual(
    expect.arrayContaining([
      'DTSTART:20240305T093000Z',
      'DTEND:20240305T103000Z',
      String.raw`SUMMARY:Scan\; bring water\, please\nEND:VEVENT`,
      String.raw`LOCATION:C:\\Room 2`,
    ]),
  );
});
