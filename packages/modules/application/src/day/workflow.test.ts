import { startClinic } from '@ql/clinic';
import { dayBegan } from '@ql/state/day';
import { takeEvery } from 'typed-redux-saga';
import { expect, test, vi } from 'vitest';

import { openTestPhone } from '../testing';

test('the first day is known at once, and others begin at midnight and wherever the patient arrives', async () => {
  vi.setSystemTime('2026-03-05T23:59:50Z');
  const clinic = await startClinic();
  const days: string[] = [];
  const phone = await openTestPhone(clinic, 'days', {
    log: {
      run: () => takeEvery(dayBegan, ({ payload }) => void days.push(payload.toString())),
    },
  });
  expect(phone.state().day.today?.toString()).toBe('2026-03-05');
  await phone.pass(11);
  expect(days).toEqual(['2026-03-06']);

  phone.travelTo('Asia/Tokyo');
  phone.travelTo('Asia/Tokyo');
  phone.travelTo('America/New_York');
  expect(days.slice(1)).toEqual(['2026-03-06', '2026-03-05']);
  expect(phone.state().day.today?.toString()).toBe('2026-03-05');
  phone.end();
  await clinic.stop();
});
