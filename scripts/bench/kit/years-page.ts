// What bench/years.ts uses in a browser's page: what somebody has recorded, with the same habits for however long.
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { DayOfWeek, LocalTime, PhoneClock, ZonedDateTime } from '@ql/core/dates';
import { registerAssessmentType, type AssessmentType } from '@ql/domain/assessments';
import { WHEN, type Diary } from '@ql/domain/diaries';
import { createDailyScheduledAdministration } from '@ql/domain/medication';
import { MassUnit } from '@ql/domain/measurements';
import {
  getQuestionFromQuestions,
  onlyQuestions,
  type QuestionResponse,
  type QuestionSet,
} from '@ql/domain/questions';
import type { TrackingDiary } from '@ql/domain/tracking-diaries';
import { TransanalIrrigationDeviceEnum } from '@ql/domain/transanal-irrigations';
import {
  activityEnergyDiary,
  changeQuarters,
  EnergyUseEnum,
  firstQuarterOf,
} from '@ql/frontend/diaries';
import { bowelSymptoms } from '@ql/frontend/involuntary-events';
import { weight } from '@ql/frontend/measurements';
import { injection, injectionDiary, Sites, Vials } from '@ql/frontend/tracking-diaries';
import { irrigationWithMedication } from '@ql/frontend/transanal-irrigations';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import { openStoredDatabase } from '@ql/persistence/database';
import { StoredDiary, StoredFinishedDiary } from '@ql/persistence/diaries';
import { StoredInvoluntaryEvent } from '@ql/persistence/involuntary-events';
import { StoredMeasurement } from '@ql/persistence/measurements';
import {
  StoredMedicationAdministration,
  StoredMedicationSchedule,
} from '@ql/persistence/medication';
import type { RecordType } from '@ql/persistence/records';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { StoredTrackingDiary, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';
import { StoredTransanalIrrigation } from '@ql/persistence/transanal-irrigations';
import { dailyInhalerUsageAssessmentType } from '@ql/questionnaires/daily-inhaler-usage';
import { mrcDyspnoeaScaleAssessmentType } from '@ql/questionnaires/mrc-dyspnoea';

const container = new Container();
const clock = new PhoneClock();
setGlobalContainer(container);
container.bind(COMMON_TYPES.Clock, clock);
container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());

[dailyInhalerUsageAssessmentType, mrcDyspnoeaScaleAssessmentType].forEach(registerAssessmentType);

/** A type's name, and what the database stores. */
export type Row = readonly [type: string, values: object];

const rowOf = <Value, Stored extends object, Context>(
  type: RecordType<Value, Stored, Context>,
  value: Value,
): Row => [type.schema.name, type.from(value)];

const answersTo = (questions: QuestionSet, answers: Readonly<Record<string, unknown>>) =>
  new Map(
    Object.entries(answers).map(([id, answer]) => [
      id,
      getQuestionFromQuestions(questions, id).restore(answer),
    ]),
  );

/** The first choice, wherever there is one. */
const firstChoices = (questions: QuestionSet) =>
  new Map(
    onlyQuestions(questions).flatMap((question): [string, QuestionResponse][] => {
      const choice = question.kind === 'multipleChoice' && question.choices[0];
      return choice ? [[question.identifier, question.respond(choice.value)]] : [];
    }),
  );

function questionnaire(type: AssessmentType, when: ZonedDateTime) {
  const responses = firstChoices(new type.assessment().questions);
  const completed = type.completedAssessment.restore(
    `${type.key}-${when.toString()}`,
    when,
    responses,
  );
  return rowOf(StoredCompletedAssessment, completed);
}

/** With an entry for each of so many hours. */
function energyDiary(start: ZonedDateTime, hours: number): Diary {
  const whenStarts = start.toLocalDate();
  const diary = {
    id: `diary-${whenStarts.toString()}`,
    type: activityEnergyDiary.type,
    whenStarts,
    whenCreated: start,
    whenLastSeen: start,
    entries: [],
  };
  const doing = { energy: EnergyUseEnum.Low };
  const entries = Array.from(
    { length: hours },
    (_, hour) => changeQuarters(diary, firstQuarterOf(whenStarts) + 4 * hour, 1, () => doing).added,
  );
  return { ...diary, entries: entries.flat() };
}

const medicinalProduct = {
  id: 'kept',
  identity: { sourceId: 'sample', sourceVersion: '1', identifier: 'kept' },
  name: 'Folic acid 5mg tablets',
  routes: [],
  dosages: [],
};
const by = { personId: 'sam', name: 'Sam Morgan' };

const whenPlanned = ZonedDateTime.parse('2025-03-01T08:00Z');
/** The clinic has it already. */
const trackingDiary: TrackingDiary = {
  id: 'td-1',
  type: injectionDiary.type,
  whenStarted: whenPlanned.toLocalDate(),
  whenCreated: whenPlanned,
  latestKnownPlatformUpdateNumber: 4,
  plans: [
    {
      id: 'plan-1',
      effectiveFrom: whenPlanned.toLocalDate(),
      whenCreated: whenPlanned,
      plannedDays: [DayOfWeek.MONDAY, DayOfWeek.THURSDAY],
      plannedTime: LocalTime.of(9),
      notificationSchedules: [],
    },
  ],
};

function injectionOf(number: number, when: ZonedDateTime) {
  const [, whenQuestion] = injection.createWhenQuestion();
  const given = answersTo(injection.questions, {
    Volume: 0.5,
    Vial: Vials.values[0],
    InjectionSite: Sites.values[number % Sites.values.length],
    AdministeredByName: by.name,
  }).set(WHEN, whenQuestion.restore(when.toLocalDateTime()));
  return rowOf(StoredTrackingDiaryEntry, injection.create(given, when, by, trackingDiary));
}

function rowsOfDay(day: ZonedDateTime, number: number): readonly Row[] {
  const at = (hour: number) => day.withHour(hour);
  const whenRecorded = at(10);
  const whenOccurred = whenRecorded.toLocalDateTime();
  const rows = [8, 20].map((hour) =>
    rowOf(StoredMedicationAdministration, {
      id: `dose-${at(hour).toString()}`,
      type: 'administration',
      medicinalProduct,
      recordedAt: at(hour),
      takenAt: at(hour),
      scheduledAt: at(hour),
      scheduleId: 'doses',
    }),
  );
  rows.push(questionnaire(dailyInhalerUsageAssessmentType, whenRecorded));
  if (number % 2 === 0) rows.push(questionnaire(mrcDyspnoeaScaleAssessmentType, whenRecorded));
  rows.push(injectionOf(number, whenRecorded));
  if (number % 7 === 0) {
    const symptom = {
      id: `symptom-${day.toString()}`,
      whenRecorded,
      whenOccurred,
      type: bowelSymptoms.type,
    };
    const responses = firstChoices(bowelSymptoms.type.questions);
    rows.push(
      rowOf(StoredInvoluntaryEvent, { ...symptom, responses }),
      rowOf(StoredMeasurement, {
        id: `weight-${day.toString()}`,
        type: weight.type,
        whenRecorded,
        whenMeasured: whenRecorded,
        quantity: { value: 72_500, unit: MassUnit.GRAM },
      }),
      rowOf(StoredTransanalIrrigation, {
        id: `irrigation-${day.toString()}`,
        whenRecorded,
        whenIrrigated: whenOccurred,
        device: TransanalIrrigationDeviceEnum.AquaflushLite,
        type: irrigationWithMedication.type,
        responses: answersTo(irrigationWithMedication.type.questions, {
          EvacuationCompleteness: 8,
        }),
      }),
    );
  }
  if (number % 52 === 51) {
    const diary = energyDiary(day, 7 * 24);
    rows.push(rowOf(StoredFinishedDiary, { ...diary, whenFinished: day.plusDays(7) }));
  }
  return rows;
}

/** Up to yesterday. */
function rowsOf(days: number): readonly Row[] {
  if (days === 0) return [];
  const today = ZonedDateTime.now(clock).withHour(0).withMinute(0).withSecond(0).withNano(0);
  const start = today.minusDays(days);
  const rows = Array.from({ length: days }, (_, number) =>
    rowsOfDay(start.plusDays(number), number),
  );
  const times = [8, 20].map((hour) => LocalTime.of(hour));
  const observations = Array.from({ length: Math.ceil(2.5 * days) }, (_, number) => ({
    id: `observation-${number}`,
    whenObserved: start.plusHours(Math.floor(9.6 * number)),
    intensity: number % 11,
  }));
  return [
    rowOf(StoredMedicationSchedule, {
      id: 'doses',
      startDate: start,
      medicinalProduct,
      scheduledAdministration: createDailyScheduledAdministration(times),
    }),
    rowOf(StoredCBTSymptomTracker, {
      id: 'worry',
      symptom: { name: 'Worry', situation: 'At work' },
      start,
      observations,
    }),
    rowOf(StoredTrackingDiary, trackingDiary),
    rowOf(StoredDiary, energyDiary(today.minusDays(3), 3 * 24)),
    ...rows.flat(),
  ];
}

const ROWS_AT_ONCE = 500;

const tools = {
  rowsOf,
  /** In the database that the application has at this address. */
  async store(days: number) {
    const database = await openStoredDatabase();
    const rows = rowsOf(days);
    for (let place = 0; place < rows.length; place += ROWS_AT_ONCE) {
      database.write(() => {
        for (const [type, values] of rows.slice(place, place + ROWS_AT_ONCE)) {
          database.create(type, values, 'update');
        }
      });
      // The browser has room for a part of it at a time.
      while (JSON.stringify(localStorage).length > 100_000) {
        await new Promise((resolve) => setTimeout(resolve));
      }
    }
  },
};

declare global {
  interface Window {
    years: typeof tools;
  }
}

window.years = tools;
