import { LocalTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { todayCard, type TodayCardModel } from './cards';
import { todayCardActions, todayCardReducer } from './slice';

const card = (id: string, order?: Partial<TodayCardModel['order']>, title = '') =>
  todayCard({ type: 'Goals', id, title, body: '', ...order });
const identifiers = (...ids: string[]) => ids.map((id) => ({ type: 'Goals' as const, id }));

const added = (slice: ReturnType<typeof todayCardReducer> | undefined, cards: TodayCardModel[]) =>
  todayCardReducer(slice, todayCardActions.addCards(cards));
const idsOf = ({ current }: ReturnType<typeof todayCardReducer>) =>
  current.map(({ identifier }) => identifier.id).join();

test('cards stand by time, then by priority; of equals the newest comes first', () => {
  const slice = added(undefined, [
    card('eight', { when: LocalTime.of(8), priority: -500 }),
    card('standard'),
    card('old', { priority: -400 }),
  ]);
  expect(idsOf(added(slice, [card('new', { priority: -400 })]))).toBe('new,old,standard,eight');
});

test('a card replaces the one with its identifier, and the first of a list wins', () => {
  const slice = added(undefined, [card('a', { priority: 1 }), card('b', { priority: 2 })]);
  const { current } = added(slice, [card('a', { priority: 3 }, 'first'), card('a', {}, 'second')]);
  expect(current.map(({ title }) => title)).toEqual(['', 'first']);
});

test('the slice stays the same object when nothing changes', () => {
  const slice = added(undefined, [card('a')]);
  expect(added(slice, [])).toBe(slice);
  expect(todayCardReducer(slice, todayCardActions.removeCards(identifiers('b')))).toBe(slice);
  expect(idsOf(todayCardReducer(slice, todayCardActions.removeCards(identifiers('b', 'a'))))).toBe(
    '',
  );
});

test('the standard priority is the same on every device', () => {
  expect(card('RECORD-TASKS-IN-GOALS').order.priority).toBe(1_684_215_726);
});
