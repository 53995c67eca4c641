import { throwIfUndefined } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import type {
  TrackingDiary,
  TrackingDiaryEntry,
  TrackingDiaryEntryRevision,
  TrackingDiaryType,
  WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';

import { answersPayload } from '../questions';
import {
  dateText,
  fullLocalDateTimeText,
  path,
  timeOfDayText,
  utcInstantText,
  type PlatformClient,
} from '../requests';
import {
  isTrackingDiaryEntry,
  readTrackingDiary,
  readTrackingDiarySummary,
  type TrackingDiarySummary,
} from './document';

interface UpdatedPlan {
  readonly weeklyPlan: WeeklyTrackingPlan;
  readonly diary: Pick<TrackingDiary, 'id'>;
}

interface RevisedEntry {
  readonly entry: TrackingDiaryEntry;
  readonly revision: TrackingDiaryEntryRevision;
}

const pathOfEntry = ({ id, trackingDiary }: TrackingDiaryEntry, patient: string) =>
  path`/patients/${patient}/tracking-diaries/${trackingDiary.id}/entries/${id}`;

const pathOfWhole = (id: string, { patient }: User) =>
  path`/patients/${patient.identity.personId}/tracking-diaries/${id}?embed=plans,entries`;

const planPayload = (plan: WeeklyTrackingPlan) => ({
  id: plan.id,
  type: 'WEEKLY',
  plannedDays: plan.plannedDays.map((day) => day.name()),
  plannedTime: timeOfDayText(plan.plannedTime),
  notes: plan.notes,
  effectiveFrom: dateText(plan.effectiveFrom),
  whenCreated: utcInstantText(plan.whenCreated),
});

const revisionPayload = (
  { type }: TrackingDiaryEntry,
  { id, when, responses }: TrackingDiaryEntryRevision,
  whenCreated?: string,
) => ({
  id,
  when: fullLocalDateTimeText(when),
  whenCreated,
  responses: answersPayload(responses, type.apiSerialisationConfig),
});

export const trackingDiariesClient = ({ read, records }: PlatformClient) => ({
  /** With its earliest plan: later ones are sent as updates. */
  recordTrackingDiaryStarted: records(
    'POST',
    (_, patient) => path`/patients/${patient}/tracking-diaries`,
    ({ id, type, whenCreated, whenStarted, plans }: TrackingDiary) => ({
      id,
      type: type.key,
      whenCreated: utcInstantText(whenCreated),
      whenStarted: dateText(whenStarted),
      plan: type.mustHavePlan ? planPayload(throwIfUndefined(plans.at(-1))) : undefined,
    }),
  ),

  recordUpdatedTrackingDiaryPlan: records(
    'POST',
    ({ diary }, patient) => path`/patients/${patient}/tracking-diaries/${diary.id}/plans`,
    ({ weeklyPlan }: UpdatedPlan) => planPayload(weeklyPlan),
  ),

  /** With its first revision: later ones are sent as updates. */
  recordNewTrackingDiaryEntry: records(
    'POST',
    ({ trackingDiary }, patient) =>
      path`/patients/${patient}/tracking-diaries/${trackingDiary.id}/entries`,
    (entry: TrackingDiaryEntry) => ({
      id: entry.id,
      type: entry.type.key,
      whenCreated: utcInstantText(entry.whenCreated),
      revision: revisionPayload(entry, throwIfUndefined(entry.revisions.at(-1))),
    }),
  ),

  recordTrackingDiaryEntryRevision: records(
    'POST',
    ({ entry }, patient) => path`${pathOfEntry(entry, patient)}/revisions`,
    ({ entry, revision }: RevisedEntry) =>
      revisionPayload(entry, revision, utcInstantText(revision.whenCreated)),
  ),

  recordTrackingDiaryEntryRemoved: records(
    'POST',
    (entry, patient) => path`${pathOfEntry(entry, patient)}/remove`,
    ({ removed }: TrackingDiaryEntry) => ({
      whenRemoved: removed && utcInstantText(removed.whenRemoved),
    }),
  ),

  /** The diary of a type that is open on the platform, if there is one. */
  getNewTrackingDiarySummary: async (
    type: TrackingDiaryType,
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<TrackingDiarySummary | undefined> => {
    const { personId } = patient.identity;
    const { body } = await read(
      token,
      path`/patients/${personId}/tracking-diaries?filterByFinished=false&filterByType=${type.key}`,
      { signal },
    );
    return readTrackingDiarySummary(body, type);
  },

  getNewTrackingDiary: async (
    { id }: TrackingDiarySummary,
    user: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<readonly [TrackingDiary, readonly TrackingDiaryEntry[]]> => {
    const { body } = await read(token, pathOfWhole(id, user), { signal });
    const [diary, entries] = readTrackingDiary(body);
    return [diary, entries.filter(isTrackingDiaryEntry)];
  },

  /** The diary as it is now, and the entries that were changed or removed since. */
  getTrackingDiaryUpdates: async (
    {
      id,
      latestKnownPlatformUpdateNumber: known,
    }: Pick<TrackingDiary, 'id' | 'latestKnownPlatformUpdateNumber'>,
    user: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ) => {
    const whole = pathOfWhole(id, user);
    const { body } = await read(
      token,
      known === undefined ? whole : path`${whole}&filterByUpdateNumberGreaterThan=${known}`,
      { signal },
    );
    return readTrackingDiary(body, known);
  },
});
