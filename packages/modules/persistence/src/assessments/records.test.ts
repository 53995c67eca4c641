import {
  Clock,
  Instant,
  LocalDate,
  LocalTime,
  Period,
  ZonedDateTime,
  ZoneId,
} from '@ql/core/dates';
import {
  AssessmentSchedule,
  defineAssessment,
  registerAssessmentType,
} from '@ql/domain/assessments';
import { item, NumericQuestion } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import {
  StoredAssessmentRelatedArticle,
  StoredAssessmentSchedule,
  StoredCompletedAssessment,
} from '.';

const clock = Clock.fixed(Instant.parse('2024-03-05T08:00:00Z'), ZoneId.of('Europe/Paris'));
const pain = new NumericQuestion('Pain', '', 0);
const sleep = new NumericQuestion('Sleep', '', 0);

const type = defineAssessment({
  key: 'WELLBEING',
  name: 'Wellbeing',
  description: '',
  frequency: Period.ofWeeks(1),
  items: () => [item(pain), item(sleep)],
  score: { name: 'TOTAL', minimum: 0, style: 'ValueOnly', decimalPlacesToRoundScoreTo: 0 },
});
registerAssessmentType(type);

test('a completed questionnaire has its answers in their order, and its score', async () => {
  const completed = new type.assessment()
    .withResponse(sleep.respond(7))
    .withResponse(pain.respond(3))
    .complete(ZonedDateTime.now(clock), 'completed');
  const stored = await afterRestart(StoredCompletedAssessment, completed);
  expect(stored).toEqual(completed);
  expect(stored).toBeInstanceOf(type.completedAssessment);
  expect([...(stored?.responses.keys() ?? [])]).toEqual(['Sleep', 'Pain']);
  expect(stored?.score?.value).toBe(10);
});

test('a schedule keeps the very reminder that it had', async () => {
  const schedule = new AssessmentSchedule(
    type.key,
    Period.ofWeeks(1),
    LocalDate.parse('2024-03-01'),
    LocalTime.parse('09:00'),
  );
  expect(await afterRestart(StoredAssessmentSchedule, schedule, clock)).toEqual(schedule);
  schedule.enableNotifications(clock);
  const stored = await afterRestart(StoredAssessmentSchedule, schedule, clock);
  expect(stored).toEqual(schedule);
  expect(stored?.next().date.toString()).toBe('2024-03-08T09:00');
});

test('an article that is offered after a questionnaire', async () => {
  const article = {
    location: { packageId: 'package', id: 'article' },
    assessmentType: 'ANOTHER',
    score: { minimum: { inclusive: 3 }, maximum: {} },
  };
  expect(await afterRestart(StoredAssessmentRelatedArticle, article)).toEqual(article);
});
