import { LocalTime, type Clock } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { toCommaSeperatedString } from '@ql/core/formatting';

import type { TodayCardIdentifierType, TodayCardModel } from './cards';

const partsOfDay = [
  { until: 4, greeting: 'Hello', nothingToDo: 'There’s nothing on the cards for today' },
  { until: 12, greeting: 'Good morning', nothingToDo: 'There’s nothing on the cards for today' },
  {
    until: 18,
    greeting: 'Good afternoon',
    nothingToDo: 'You’ve got nothing else scheduled for today',
  },
  { until: 24, greeting: 'Good evening', nothingToDo: 'Today looks clear' },
];

function partOfDay(clock: Clock) {
  const hour = LocalTime.now(clock).hour();
  return throwIfUndefined(partsOfDay.find(({ until }) => hour < until));
}

export const createTimeDependantGreeting = (clock: Clock, name: string) =>
  `${partOfDay(clock).greeting} ${name}`;

interface Kind {
  readonly types: readonly TodayCardIdentifierType[];
  readonly one: string;
  readonly more: string;
}

/** The most important first. */
const kinds: readonly Kind[] = [
  { types: ['Assessment'], one: 'a questionnaire', more: 'questionnaires' },
  { types: ['Medication'], one: 'your medication', more: 'your medication' },
  { types: ['Messages'], one: 'a message', more: 'messages' },
  { types: ['Measurement'], one: 'a measurement', more: 'measurements' },
  { types: ['Diaries', 'TrackingDiaries'], one: 'a diary', more: 'diaries' },
];

const amounts = ['just got one thing', 'got a couple of things', 'a few things'];

/** Says in one sentence what waits on the cards. */
export function createTaskSummary(clock: Clock, cards: readonly TodayCardModel[]): string {
  const types = cards.map(({ identifier }) => identifier.type);
  if (types.includes('Setup')) return 'Take a look through the cards below to get started.';

  const present = kinds
    .map((kind) => ({ ...kind, count: types.filter((type) => kind.types.includes(type)).length }))
    .filter(({ count }) => count > 0);
  const count = present.reduce((sum, kind) => sum + kind.count, 0);
  if (count === 0) return partOfDay(clock).nothingToDo;

  const amount = amounts[count - 1] ?? 'several things';
  const action = types.includes('Messages') ? 'to look at' : 'to do';
  const moment = count === 1 ? ' at the moment' : '';
  const including = present.length > 3 ? ', including' : ',';
  const names = present.slice(0, 3).map((kind) => (kind.count === 1 ? kind.one : kind.more));
  return `You've ${amount} ${action}${moment}${including} ${toCommaSeperatedString(names)}.`;
}
