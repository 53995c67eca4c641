import {
  DayOfWeek,
  LocalTime,
  ZonedDateTime,
  type Clock,
  type LocalDate,
  type LocalDateTime,
} from '@ql/core/dates';
import { IllegalArgumentError, throwIfUndefined } from '@ql/core/errors';
import type { PersonIdentity } from '@ql/domain/people';
import { getQuestionFromQuestions, type QuestionSet } from '@ql/domain/questions';
import type {
  TrackingDiary,
  TrackingDiaryEntry,
  TrackingDiaryEntryType,
} from '@ql/domain/tracking-diaries';
import {
  appointment,
  injection,
  injectionDiary,
  missedInjection,
  note,
  Sites,
  Vials,
} from '@ql/frontend/tracking-diaries';
import { random } from '@ql/platform/random';

const { type } = injectionDiary;
const planForm = throwIfUndefined(type.planForm);

/** Both bounds are possible. */
const between = (from: number, to: number) => from + Math.floor(Math.random() * (to - from + 1));

const anyOf = <Value>(values: readonly Value[]) =>
  throwIfUndefined(values[between(0, values.length - 1)]);

const happens = (percentage: number) => between(1, 100) < percentage;

const threeToSixMonthsAfter = (day: LocalDate) => day.plusDays(between(3 * 28, 6 * 28));

const someTime = () =>
  LocalTime.of(between(6, 20), between(0, 59), between(0, 59), between(0, 999_999_999));

function someDays(count: number): readonly DayOfWeek[] {
  const days = [...DayOfWeek.values()];
  return Array.from({ length: count }, () => {
    const day = anyOf(days);
    days.splice(days.indexOf(day), 1);
    return day;
  });
}

type Answers = Readonly<Record<string, unknown>>;

const responses = (questions: QuestionSet, answers: Answers) =>
  Object.entries(answers).map(([identifier, answer]) => {
    const response = getQuestionFromQuestions(questions, identifier).restore(answer);
    return [identifier, response] as const;
  });

/** What somebody might have recorded in the last five years. */
export function dummyInjectionDiary(injectionsPerWeek: number, by: PersonIdentity, clock: Clock) {
  if (injectionsPerWeek < 1 || injectionsPerWeek > 7) {
    throw new IllegalArgumentError('injectionsPerWeek must be between 1 and 7');
  }
  const whenCreated = ZonedDateTime.now(clock).minusYears(5);
  const start = whenCreated.toLocalDate();
  const today = ZonedDateTime.now(clock).toLocalDate();

  const planFrom = (day: LocalDate, WhichDays: readonly DayOfWeek[]) => ({
    ...planForm.create(new Map(responses(planForm.questions, { WhichDays, WhatTime: someTime() }))),
    effectiveFrom: day,
    whenCreated: day.atTime(whenCreated.toLocalTime()).atZone(clock.zone()),
  });

  let days = someDays(injectionsPerWeek);
  const plans = [planFrom(start, days)];
  const diary: TrackingDiary = { id: random.uuid(), type, whenStarted: start, whenCreated, plans };
  const entries: TrackingDiaryEntry[] = [];

  function add(
    entryType: TrackingDiaryEntryType,
    day: LocalDate,
    answers: Answers = {},
    when?: LocalDateTime,
  ) {
    const whenRecorded = day.atTime(someTime());
    const [identifier, question] = entryType.createWhenQuestion();
    const given = new Map([
      [identifier, question.restore(when ?? whenRecorded)],
      ...responses(entryType.questions, answers),
    ]);
    entries.push(entryType.create(given, whenRecorded.atZone(clock.zone()), by, diary));
  }
  const addInjection = (day: LocalDate) =>
    add(injection, day, {
      Volume: between(1, 100) / 100,
      Vial: anyOf(Vials.values),
      InjectionSite: anyOf(Sites.values),
      AdministeredByName: by.name,
    });

  let nextPlan = threeToSixMonthsAfter(start);
  let nextAppointment = start;
  let isOneMissed = false;
  for (let day = start; !day.isAfter(today); day = day.plusDays(1)) {
    if (day.equals(nextPlan)) {
      days = someDays(injectionsPerWeek);
      plans.unshift(planFrom(day, days));
      nextPlan = threeToSixMonthsAfter(day);
    }
    if (day.equals(nextAppointment)) {
      const time = LocalTime.of(between(9, 16), anyOf([0, 15, 30, 45]));
      const when = threeToSixMonthsAfter(day).atTime(time);
      add(appointment, day, { Title: 'VOR Appointment' }, when);
      nextAppointment = threeToSixMonthsAfter(day);
    }
    if (happens(5)) add(note, day, { Notes: 'Last injection site has become irritated' });
    if (!days.includes(day.dayOfWeek())) {
      if (isOneMissed) addInjection(day);
      isOneMissed = false;
    } else if (happens(95)) addInjection(day);
    else {
      add(missedInjection, day);
      isOneMissed = true;
    }
  }
  return { diary, entries };
}
