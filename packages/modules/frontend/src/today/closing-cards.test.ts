import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDate, ZoneId } from '@ql/core/dates';
import { createReduxStore } from '@ql/state/store';
import { expect, test } from 'vitest';

import { todayCard, type TodayCardModel } from './cards';
import { shownTodayCardsSelector } from './closing-cards';

function shownOn(day: number, products: string[], hasGoals: boolean, current: TodayCardModel[]) {
  const container = new Container();
  const today = LocalDate.ofEpochDay(day).atStartOfDay(ZoneId.UTC).toInstant();
  container.bind(COMMON_TYPES.Clock, Clock.fixed(today, ZoneId.UTC));
  setGlobalContainer(container);
  const state = createReduxStore().getState();
  const assignedProducts = products.map((id) => ({ id, name: id, logo: '', hidden: false }));
  return shownTodayCardsSelector({
    ...state,
    common: { ...state.common, assignedProducts },
    goals: { ...state.goals, available: hasGoals },
    todayCards: { current },
  }).map(({ title, body }) => `${title}\n${body}`);
}

test.each<[string, Parameters<typeof shownOn>]>([
  ["You're all done for today\nSee you tomorrow!", [0, [], false, []]],
  ["You're all done for today\nSee you tomorrow!", [0, ['ql-r-a', 'other'], false, []]],
  [
    'Looking for more to do?\nYou could review your goals and tasks.\n\nOtherwise ... see you tomorrow!',
    [0, [], true, []],
  ],
  [
    'Receive guidance on managing your symptoms\nDo you want to open the library now?',
    [20_003, ['ql-r-a'], true, []],
  ],
])('without a card Today says: %s', (text, situation) => {
  expect(shownOn(...situation)).toEqual([text]);
});

test('the last card follows the others', () => {
  const card = todayCard({ type: 'Goals', id: 'a', title: 'Goals', body: '' });
  const shown = shownOn(0, ['ql-r-a'], true, [card]);
  expect(shown).toEqual(['Goals\n', expect.stringMatching(/^You've seen all of today's tasks/)]);
});
