import { LocalTime, ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import {
  checkQuantity,
  describeDosagesAndRoutes,
  describeForm,
  medicationTakenPromptText,
  summariseSchedule,
  type MedicinalProduct,
  type ScheduledAdministration,
} from '.';

const product = (form?: string, ...routes: readonly string[]): MedicinalProduct => ({
  id: 'p',
  identity: { sourceId: 'dmd', sourceVersion: '1', identifier: '1' },
  name: 'P',
  ...(form && { form: { id: form, name: form } }),
  routes: routes.map((name) => ({ id: name, name })),
  dosages: [{ drug: { name: 'S' }, measure: { amount: 0.5, unit: 'mg' } }, { drug: { name: 'T' } }],
});

const required = 'Quantity is required';
const refused = 'Quantity must not be present for this medicinal product';

test.each([
  ['Tablet', 'tablet', [required, 'Quantity must not be less than 0.5', undefined]],
  ['Pressurised inhalation', 'spray', [required, 'Quantity must not be less than 0.5', undefined]],
  ['Inhalation gas', 'puff', [undefined, refused, refused]],
  ['Dental suspension', 'Dental suspension', [undefined, refused, refused]],
  [undefined, 'unknown', [undefined, refused, refused]],
])('a dose of %s is one "%s"', (form, unit, problems) => {
  expect(describeForm(product(form))).toBe(unit);
  [undefined, 0.25, 0.5].forEach((quantity, place) => {
    const check = () => checkQuantity(product(form), quantity);
    const problem = problems[place];
    if (problem) expect(check).toThrow(problem);
    else expect(check).not.toThrow();
  });
});

test.each([
  [[], 'S 0.5 mg, T. '],
  [['Oral'], 'S 0.5 mg, T. Oral administration.'],
  [
    ['rectal', 'Intravenous', 'Intramuscular'],
    'S 0.5 mg, T. Rectal, intravenous and intramuscular administrations.',
  ],
])('what is in it, and the ways %j', (routes, text) => {
  expect(describeDosagesAndRoutes(product('Liquid', ...routes))).toBe(text);
});

const eight = LocalTime.of(8);
const notificationSchedules = [] as const;

test.each<[ScheduledAdministration, string, string]>([
  [
    { kind: 'DAILY', times: [eight, LocalTime.of(20)], quantity: 2, notificationSchedules },
    'Daily, 2 taken at 8:00 am and 8:00 pm',
    "Did you take 2 <b>'P'</b> at 8:00 am?",
  ],
  [
    { kind: 'WEEKLY', time: eight, numberOfWeeks: 1, quantity: 0.5 },
    'Weekly on Sunday. 0.5 at 8:00 am',
    "Did you take 0.5 <b>'P'</b> at 8:00 am?",
  ],
  [
    { kind: 'WEEKLY', time: eight, numberOfWeeks: 3 },
    'Every 3 weeks on Sunday at 8:00 am',
    "Did you take <b>'P'</b> at 8:00 am?",
  ],
])('%#', (scheduledAdministration, summary, question) => {
  const startDate = ZonedDateTime.parse('2024-03-03T08:00Z');
  const schedule = { id: 's', startDate, medicinalProduct: product(), scheduledAdministration };
  expect(summariseSchedule(schedule)).toBe(summary);
  expect(medicationTakenPromptText({ date: startDate, schedule }, true, '')).toBe(question);
  expect(medicationTakenPromptText({ date: startDate, schedule }, false, 'Red')).toBe(
    question.replace('Did you take', 'You are due to take').replace("'P'", "'Red'").slice(0, -1),
  );
});
