import { LocalDate, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';
import {
  AssessmentSchedule,
  defineAssessment,
  registerAssessmentType,
  type AssessmentType,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { BooleanQuestion, item } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { assessmentActions, completedAssessmentsOfTypeSelector } from '.';

const well = new BooleanQuestion('Well', 'Are you well?');

const typeOf = (key: string) =>
  defineAssessment({ key, name: key, description: '', items: () => [item(well, 'WELL')] });
const [mood, sleep] = [typeOf('MOOD'), typeOf('SLEEP')];
registerAssessmentType(mood);
registerAssessmentType(sleep);

const completed = (type: AssessmentType, id: string, day: number) =>
  type.completedAssessment.restore(id, ZonedDateTime.parse(`2024-03-0${day}T08:00Z`), new Map());

const latest = (...records: readonly CompletedAssessment[]) =>
  ({ extent: 'latest', records }) as const;

const occurrenceOf = (key: string) =>
  new AssessmentSchedule(key, Period.ofDays(1), LocalDate.of(2024, 3, 5), LocalTime.NOON)
    .firstOccurrence;

test('completed questionnaires are added to those that are there, occurrences replace them', () => {
  const store = createReduxStore();
  const slice = () => store.getState().assessments;
  const { loadCompleted, loadNext, schedule } = assessmentActions;
  store.dispatch(loadCompleted.success(latest(completed(mood, 'a', 1), completed(mood, 'b', 2))));
  store.dispatch(loadCompleted.success(latest(completed(mood, 'b', 3))));
  store.dispatch(schedule.success(occurrenceOf('MOOD')));
  store.dispatch(loadNext.success([occurrenceOf('SLEEP')]));
  expect([...slice().completed.byId.keys()]).toEqual(['a', 'b']);
  expect([...slice().next.keys()]).toEqual(['SLEEP']);

  const before = slice();
  store.dispatch(loadCompleted.success(latest()));
  store.dispatch(loadNext.success([]));
  expect(() => store.dispatch(loadNext.success([occurrenceOf('GONE')]))).toThrow('GONE');
  expect(slice()).toBe(before);
});

test('an answer without a questionnaire, and one finished twice, are refused', () => {
  const store = createReduxStore();
  const { addResponse, start, finish, abandon } = assessmentActions;
  expect(() => store.dispatch(addResponse(well.respond(true)))).toThrow('Attempted to add');
  expect(() => store.dispatch(abandon())).toThrow('No assessment currently in-progress');

  store.dispatch(start.success({ assessment: new mood.assessment() }));
  store.dispatch(addResponse(well.respond(true)));
  expect(store.getState().assessments.inProgress?.assessment.responses.size).toBe(1);
  const finished = finish.success({ completedAssessment: completed(mood, 'a', 1) });
  store.dispatch(finished);
  expect(store.getState().assessments).toMatchObject({
    inProgress: undefined,
    lastCompletedId: 'a',
  });
  expect(() => store.dispatch(finished)).toThrow('already exists');
});

test('the list of one type stays the same object while others are completed', () => {
  const store = createReduxStore();
  const moods = () => completedAssessmentsOfTypeSelector(store.getState(), mood);
  const { loadCompleted } = assessmentActions;
  store.dispatch(loadCompleted.success(latest(completed(mood, 'a', 1), completed(mood, 'b', 2))));
  const before = moods();
  expect(before.map(({ id }) => id)).toEqual(['b', 'a']);
  store.dispatch(loadCompleted.success(latest(completed(sleep, 'c', 3))));
  expect(completedAssessmentsOfTypeSelector(store.getState(), sleep)).toHaveLength(1);
  expect(moods()).toBe(before);
});
