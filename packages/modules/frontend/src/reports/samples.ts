// Diaries and people for the tests of the reports.
import { COMMON_TYPES, Container, FRONTEND_TYPES, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDate, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import type { Diary, DiaryEntry, EntryType } from '@ql/domain/diaries';
import { Clinic, Patient, User, type PersonIdentity } from '@ql/domain/people';
import { getQuestionFromQuestions, type QuestionSet } from '@ql/domain/questions';

import type { DefinedDiary } from '../diaries';
import { createTheme, themePrimitives } from '../theme';

/** Whatever can be typed, and would be something else in a page. */
export const TYPED = `<b>Ann's</b> "R&D"`;

const now = ZonedDateTime.parse('2024-03-18T14:05Z[Europe/London]');
export const clock = Clock.fixed(now.toInstant(), now.zone());

const container = new Container();
container.bind(COMMON_TYPES.Clock, clock);
container.bind(FRONTEND_TYPES.Theme, createTheme(themePrimitives));
setGlobalContainer(container);

const identity = { personId: 'patient', name: TYPED };
const logo = new HTTPURL('https://example.org/logo');
const patient = new Patient(identity, new Clinic('clinic', 'Riverside', 'Town', logo, 'BOWEL'));
const born = LocalDate.parse('1961-05-02');
const userWith = (who: PersonIdentity) =>
  new User('account', who, 'Me', patient, [], {}, now, undefined, undefined, born);
export const user = userWith(identity);
export const carer = userWith({ personId: 'carer', name: 'Bo' });

type Answers = Readonly<Record<string, unknown>>;

export const responsesTo = (questions: QuestionSet, answers: Answers) =>
  new Map(
    Object.entries(answers).map(([identifier, answer]) => [
      identifier,
      getQuestionFromQuestions(questions, identifier).restore(answer),
    ]),
  );

export const entry = (type: EntryType, when: string, answers: Answers): DiaryEntry => ({
  id: when,
  type,
  when: LocalDateTime.parse(when),
  whenRecorded: now.toLocalDateTime(),
  responses: responsesTo(type.questions, answers),
});

export const diary = (
  { type }: DefinedDiary,
  firstDay: string,
  entries: readonly DiaryEntry[],
): Diary => ({
  id: 'diary',
  type,
  whenStarts: LocalDate.parse(firstDay),
  whenCreated: now,
  whenLastSeen: now,
  entries,
});

export const textsOf = (html: string, selector: string) =>
  [...new DOMParser().parseFromString(html, 'text/html').querySelectorAll(selector)].map(
    ({ textContent }) => textContent.trim(),
  );

/** What stands in the rows, cell by cell. */
export const rowsOf = (html: string, selector = 'tbody tr') =>
  [...new DOMParser().parseFromString(html, 'text/html').querySelectorAll(selector)].map((row) =>
    [...row.children].map(({ textContent }) => textContent.trim()),
  );
