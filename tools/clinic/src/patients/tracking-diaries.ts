import * as v from 'valibot';

import { Refusal } from '../http/answers';
import { check } from '../http/bodies';
import type { ClinicRequest } from '../http/request';
import { get, type Route } from '../http/routes';
import type { Account, Patient, Person, TrackingDiary, TrackingEntry } from './types';
import { answers, date, fullLocalDateTime, text, timeOfDay, utcInstant } from './forms';
import { byId, ofPatient, record } from './record';
import { accountOfRequest } from './signed-in';

const TYPE = 'VOR-PALVERON-INJECTION';

const answersByType: Readonly<Record<string, v.GenericSchema>> = {
  'ADMINISTERED-PALVERON-INJECTION': v.strictObject({
    PALVERON_INJECTION_VIAL: v.pipe(
      v.string(),
      v.regex(/^(?:(?:ORANGE|BLUE|PINK|GREEN)_[\d_]+MG_IN_[\d_]+ML|UNKNOWN_OR_OTHER)$/),
    ),
    VOLUME: v.pipe(v.number(), v.minValue(0), v.maxValue(1)),
    INJECTION_SITE: v.pipe(v.string(), v.regex(/^(?:LEFT|RIGHT)_(?:ARM|ABDOMEN|THIGH|BUTTOCK)$/)),
    ADMINISTERED_BY_NAME: text,
  }),
  'MISSED-PALVERON-INJECTION': v.strictObject({}),
  NOTES: v.strictObject({ NOTES: text }),
  APPOINTMENT: v.strictObject({
    TITLE: text,
    DETAILS: v.optional(text),
    LOCATION: v.optional(text),
  }),
};

const weeklyPlan = v.strictObject({
  id: text,
  type: v.literal('WEEKLY'),
  plannedDays: v.array(
    v.picklist(['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY']),
  ),
  plannedTime: timeOfDay,
  notes: v.optional(v.string()),
  effectiveFrom: date,
  whenCreated: utcInstant,
});

const startedDiary = v.strictObject({
  id: text,
  type: v.literal(TYPE),
  whenCreated: utcInstant,
  whenStarted: date,
  plan: weeklyPlan,
});

const firstRevision = v.strictObject({ id: text, when: fullLocalDateTime, responses: answers });

const newEntry = v.strictObject({
  id: text,
  type: v.picklist(Object.keys(answersByType)),
  whenCreated: utcInstant,
  revision: firstRevision,
});

const laterRevision = v.strictObject({ ...firstRevision.entries, whenCreated: utcInstant });

const removal = v.strictObject({ whenRemoved: v.optional(utcInstant) });

function findDiary({ trackingDiaries }: Patient, { params }: ClinicRequest): TrackingDiary {
  const diary = trackingDiaries.find(({ id }) => id === params.diaryId);
  if (!diary) throw new Refusal(404, 'No such diary');
  return diary;
}

function findEntry({ entries }: TrackingDiary, { params }: ClinicRequest): TrackingEntry {
  const entry = entries.find(({ id }) => id === params.entryId);
  if (!entry) throw new Refusal(404, 'No such entry');
  return entry;
}

function checkAnswers(type: string, given: unknown) {
  const schema = answersByType[type];
  if (schema) check(schema, given);
}

const identityOf = ({ person: { personId, name } }: Account): Person => ({ personId, name });

function describeDiary({ plans, entries, ...diary }: TrackingDiary, updateNumber: number) {
  return {
    ...diary,
    links: [
      { rel: 'plans', href: `/${diary.id}/plans` },
      { rel: 'entries', href: `/${diary.id}/entries` },
    ],
    embedded: {
      [`/${diary.id}/plans`]: { plans },
      [`/${diary.id}/entries`]: {
        entries: entries.filter((entry) => entry.updateNumber > updateNumber),
      },
    },
  };
}

export const trackingDiaryRoutes: readonly Route[] = [
  get(ofPatient('tracking-diaries'), (request) => {
    const { trackingDiaries } = accountOfRequest(request).patient;
    // Starting another one of a type has ended the one before.
    const open = trackingDiaries.findLast(({ type }) => type === request.query.get('filterByType'));
    if (!open) return { body: { numberOfDiaries: 0, diaries: [] } };
    const { id, type, whenStarted, whenCreated, latestUpdateNumber } = open;
    const summary = { id, type, whenStarted, whenCreated, latestUpdateNumber };
    return { body: { numberOfDiaries: 1, diaries: [summary] } };
  }),

  get(ofPatient('tracking-diaries/:diaryId'), (request) => {
    const diary = findDiary(accountOfRequest(request).patient, request);
    const known = Number(request.query.get('filterByUpdateNumberGreaterThan') ?? 0);
    return { body: describeDiary(diary, known) };
  }),

  record('POST', ofPatient('tracking-diaries'), startedDiary, {
    ...byId,
    effect({ plan, ...diary }, { patient }) {
      patient.trackingDiaries.push({ ...diary, latestUpdateNumber: 1, plans: [plan], entries: [] });
    },
  }),

  record('POST', ofPatient('tracking-diaries/:diaryId/plans'), weeklyPlan, {
    ...byId,
    effect(plan, { patient }, request) {
      const diary = findDiary(patient, request);
      diary.latestUpdateNumber += 1;
      diary.plans.push(plan);
    },
  }),

  record('POST', ofPatient('tracking-diaries/:diaryId/entries'), newEntry, {
    ...byId,
    effect({ id, type, whenCreated, revision }, account, request) {
      checkAnswers(type, revision.responses);
      const diary = findDiary(account.patient, request);
      const createdBy = identityOf(account);
      diary.entries.push({
        id,
        type,
        whenCreated,
        createdBy,
        updateNumber: ++diary.latestUpdateNumber,
        latestRevision: { ...revision, whenCreated, createdBy },
      });
    },
  }),

  record('POST', ofPatient('tracking-diaries/:diaryId/entries/:entryId/revisions'), laterRevision, {
    ...byId,
    effect(revision, account, request) {
      const diary = findDiary(account.patient, request);
      const entry = findEntry(diary, request);
      checkAnswers(entry.type, revision.responses);
      entry.updateNumber = ++diary.latestUpdateNumber;
      // Nothing brings a removed entry back.
      const { whenCreated = '' } = entry.latestRevision ?? {};
      if (entry.removed || Date.parse(whenCreated) > Date.parse(revision.whenCreated)) return;
      entry.latestRevision = { ...revision, createdBy: identityOf(account) };
    },
  }),

  record('POST', ofPatient('tracking-diaries/:diaryId/entries/:entryId/remove'), removal, {
    effect({ whenRemoved }, account, request) {
      const diary = findDiary(account.patient, request);
      const entry = findEntry(diary, request);
      entry.updateNumber = ++diary.latestUpdateNumber;
      delete entry.latestRevision;
      entry.removed = {
        whenRemoved: whenRemoved ?? request.clinic.clock.now().toISOString(),
        removedBy: identityOf(account),
      };
    },
  }),
];
