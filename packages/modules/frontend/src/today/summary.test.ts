import { Clock, Instant, ZoneId } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { todayCard, type TodayCardIdentifierType } from './cards';
import { createTaskSummary, createTimeDependantGreeting } from './summary';

const at = (time: string) => Clock.fixed(Instant.parse(`2026-01-05T${time}:00Z`), ZoneId.UTC);

test.each([
  ['03:59', 'Hello Ann', 'There’s nothing on the cards for today'],
  ['04:00', 'Good morning Ann', 'There’s nothing on the cards for today'],
  ['11:59', 'Good morning Ann', 'There’s nothing on the cards for today'],
  ['12:00', 'Good afternoon Ann', 'You’ve got nothing else scheduled for today'],
  ['17:59', 'Good afternoon Ann', 'You’ve got nothing else scheduled for today'],
  ['18:00', 'Good evening Ann', 'Today looks clear'],
])('at %s a patient with nothing to do reads: %s', (time, greeting, summary) => {
  expect(createTimeDependantGreeting(at(time), 'Ann')).toBe(greeting);
  expect(createTaskSummary(at(time), [])).toBe(summary);
});

test.each<[string, TodayCardIdentifierType[]]>([
  ["You've just got one thing to do at the moment, a questionnaire.", ['Assessment', 'Programme']],
  ["You've got a couple of things to do, your medication.", ['Medication', 'Medication']],
  [
    "You've a few things to look at, a message and diaries.",
    ['Diaries', 'Messages', 'TrackingDiaries'],
  ],
  [
    "You've several things to look at, including a questionnaire, your medication and a message.",
    ['Diaries', 'Measurement', 'Messages', 'Medication', 'Medication', 'Assessment'],
  ],
  ['Take a look through the cards below to get started.', ['Assessment', 'Setup']],
])('%s', (summary, types) => {
  const cards = types.map((type, id) => todayCard({ type, id: `${id}`, title: '', body: '' }));
  expect(createTaskSummary(at('13:00'), cards)).toBe(summary);
});
