import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeJson, changeProductOptions, trimAll } from './steps';
import { schemaVersion8 } from './version-08';

export const schemaVersion9 = next(schemaVersion8, {
  realmInvoluntaryEvent: {
    name: 'RealmInvoluntaryEvent',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenRecorded: 'string',
      whenOccurred: 'string',
      type: 'string',
      responses: 'string',
    },
  },
});

/** The questions of the pelvic girdle questionnaire by their old numbers. */
const questions = [
  'DressYourself',
  'StandForLessThanTenMinutes',
  'StandForMoreThanSixtyMinutes',
  'BendDown',
  'SitForLessThanTenMinutes',
  'SitForMoreThanSixtyMinutes',
  'WalkForLessThanTenMinutes',
  'WalkForMoreThanSixtyMinutes',
  'ClimbStairs',
  'DoHousework',
  'CarryLightObjects',
  'CarryHeavyObjects',
  'GetUpSitDown',
  'PushAShoppingCart',
  'Run',
  'CarryOutSportingActivities',
  'LieDown',
  'RollOverInBed',
  'NormalSexLife',
  'PushSomethingWithOneFoot',
  'InTheMorning',
  'InTheEvening',
  'LegsGivenWay',
  'DoThingsMoreSlowly',
  'SleepInterrupted',
];

interface Answer {
  readonly questionId: string;
}

function renamed(answer: Answer): Answer {
  const questionId = questions[Number.parseInt(answer.questionId, 10)];
  if (!questionId) throw new Error('Encountered impossible value for PGQAssessmentQuestion');
  return { ...answer, questionId };
}

interface AssessmentSchedule {
  readonly notificationSchedule: { readonly frequency: string } | null;
}

export const schemaVersion9MigrationFunction: MigrationFunction = (_, now) => {
  const schedules = now.objects<AssessmentSchedule>('RealmAssessmentSchedule');
  for (const { notificationSchedule: reminder } of schedules) {
    if (reminder?.frequency === 'P1M') now.update(reminder, { frequency: 'P28D' });
  }
  changeProductOptions(now, (options) => ({ ...options, involuntaryEvents: [] }));
  changeJson(
    now,
    'RealmCompletedAssessment',
    'responses',
    (answers: readonly Answer[]) => answers.map(renamed),
    { type: 'PELVIC-GIRDLE-QUESTIONNAIRE' },
  );
  trimAll(now, 'RealmClinic', 'emailAddress');
  trimAll(now, 'RealmClinic', 'telephoneNumber');
  trimAll(now, 'RealmMessage', 'body');
  trimAll(now, 'RealmFlare', 'medicationInformation');
  trimAll(now, 'RealmFlare', 'relatedInformation');
  trimAll(now, 'RealmEpisode', 'additionalInformation');
  trimAll(now, 'RealmQLRAThermalImage', 'comment');
};
