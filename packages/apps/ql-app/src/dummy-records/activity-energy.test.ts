import { phoneOfEachTest } from '@ql/application/testing';
import { getGlobalContainer } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import { activityEnergyDiary } from '@ql/frontend/diaries';
import { StoredDiary } from '@ql/persistence/diaries';
import { expect, test, vi } from 'vitest';

import { startDummyDiary } from './activity-energy';
import { badDays, goodDays } from './activity-energy-days';

registerDiaryType(activityEnergyDiary.type);
activityEnergyDiary.type.entryTypes.forEach(registerEntryType);

const { phone } = phoneOfEachTest('diaries@example.org');

test('a dummy diary takes the place of the current one, and ends now', () => {
  vi.setSystemTime(new Date('2025-03-05T10:07:00Z'));
  startDummyDiary(goodDays, getGlobalContainer());
  const good = phone().state().diaries.active?.get('ACTIVITY-ENERGY');
  expect(good?.entries).toHaveLength(713);
  expect(good?.entries.at(-1)?.when).toEqual(LocalDateTime.parse('2025-03-05T10:00'));

  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  const startBad = () => startDummyDiary(badDays, getGlobalContainer());
  expect(startBad).toThrow('The current diary could not be finished');
  expect(
    phone()
      .database.objects(StoredDiary)
      .map(({ id }) => id),
  ).toEqual([good?.id]);

  startBad();
  expect([...phone().state().diaries.opened.keys()]).toEqual([good?.id]);
  expect(phone().database.objects(StoredDiary)).toHaveLength(1);
});
