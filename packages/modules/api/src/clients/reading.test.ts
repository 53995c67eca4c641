import { throwIfUndefined } from '@ql/core/errors';
import { registerAttachmentSerialisationConfig } from '@ql/domain/messages';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { beforeEach, expect, test } from 'vitest';

import { dailyExercisePlanPayload } from '../exercises';
import { openClinic } from '../testing';
import { exercisePlan, trackingDiary, trackingEntry } from './samples';

const { clinic, clients, signIn } = await openClinic();
const username = 'everything@example.org';
const [user, token] = await signIn(username);

for (const type of ['READING-LIST', 'BASIC-EXERCISE-PLAN', 'FILES', 'APPOINTMENT']) {
  registerAttachmentSerialisationConfig(type, {
    apiDeserialiser: () => ({ type }),
    persistenceSerialiser: String,
    persistenceDeserialiser: () => ({ type }),
  });
}
registerTrackingDiaryType(trackingDiary.type);
registerTrackingDiaryEntryType(trackingEntry.type);

beforeEach(() => {
  clinic.reset();
  const [entry] = clinic.account(username).patient.trackingDiaries[0]?.entries ?? [];
  if (entry?.latestRevision) entry.latestRevision.responses = { NOTES: 'Left side' };
  Object.assign(entry ?? {}, { type: 'NOTES' });
});

const getOpenDiary = () =>
  clients.trackingDiaries.getNewTrackingDiarySummary(trackingDiary.type, user, token);
const getPlan = (tag?: string) => clients.patientPlan.getPatientPlan(user.patient, tag, token);
const getMessages = () => clients.messages.getMessages(user, token);
const getFilm = () =>
  clients.content.getBunnynetContentUrls(
    { packageId: 'sample-library', id: 'article' },
    { libraryId: 'lib-1', videoId: 'video-1' },
    token,
  );

test('messages', async () => {
  const [first, second, ...others] = await getMessages();
  expect(first).toMatchObject({
    sender: { type: 'StaffMember', personIdentity: { name: 'Kim Barnes' } },
    subject: 'Welcome',
    attachments: [{ type: 'READING-LIST' }],
  });
  expect(second).toMatchObject({ sender: { type: 'Carer' }, attachments: [] });
  expect(others).toHaveLength(2);
});

test('the plan, and its tag as long as it stays the same', async () => {
  const plan = await getPlan();
  if (plan === 'NO_CHANGE') throw new Error('The plan is missing');
  expect(plan.patientTasks).toMatchObject({
    current: [{ suggestedFrequency: { description: 'Once a day' } }, {}, { id: 'task-3' }],
    archived: [{ clinicallyArchived: { archivedBy: { name: 'Kim Barnes' }, reason: 'Done' } }],
  });
  expect(await getPlan(plan.eTag)).toBe('NO_CHANGE');
});

test('a tracking diary, then what has changed in it', async () => {
  const summary = await getOpenDiary();
  if (!summary) throw new Error('The diary is missing');
  const [diary, entries] = await clients.trackingDiaries.getNewTrackingDiary(summary, user, token);
  expect(entries).toMatchObject([
    { id: 'entry-1', trackingDiary: diary, revisions: [{ id: 'rev-1' }] },
  ]);
  expect(entries[0]?.revisions[0].responses.get('NOTES')?.value).toBe('Left side');

  const [updated, changes] = await clients.trackingDiaries.getTrackingDiaryUpdates(
    { ...diary, latestKnownPlatformUpdateNumber: 2 },
    user,
    token,
  );
  expect([updated.latestKnownPlatformUpdateNumber, updated.plans.length]).toEqual([4, 1]);
  expect(changes).toMatchObject([{ id: 'entry-1' }, { kind: 'removed-entry', id: 'entry-2' }]);
  expect(clinic.journal.at(-1)?.query).toMatchObject({ filterByUpdateNumberGreaterThan: '2' });
});

test('null says that something is missing, and an entry that is broken hides no other', async () => {
  const { messages, trackingDiaries } = clinic.account(username).patient;
  const nothing = { whenFirstOpened: null, subject: null, body: null, attachments: null };
  const sender = { patient: null, staffMember: { personId: null, name: 'Kim' }, carer: null };
  Object.assign(messages[0] ?? {}, { ...nothing, sender });
  expect(await getMessages()).toMatchObject([
    { subject: 'No subject', sender: { type: 'StaffMember' }, attachments: [] },
    {},
    {},
    {},
  ]);

  const { plans, entries } = throwIfUndefined(trackingDiaries[0]);
  const [entry] = entries;
  Object.assign(plans[0] ?? {}, { notes: null });
  Object.assign(entry ?? {}, { removed: null });
  Object.assign(entry?.latestRevision ?? {}, { responses: { NOTES: null } });
  Object.assign(entries[1] ?? {}, { createdBy: null });
  const summary = throwIfUndefined(await getOpenDiary());
  const [, received] = await clients.trackingDiaries.getNewTrackingDiary(summary, user, token);
  expect(received).toMatchObject([{ id: 'entry-1', revisions: [{ responses: new Map() }] }]);
});

test('the daily exercise plan, where there is one', async () => {
  const getDailyPlan = () =>
    clients.exercises.getCurrentDailyExercisePlan(user, token, exercisePlan.type);
  expect(await getDailyPlan()).toBeUndefined();
  const body = dailyExercisePlanPayload(exercisePlan);
  clinic.faults.push({ path: '*/daily-plan', status: 200, body });
  const { exerciseSetsToBePerformed } = exercisePlan;
  expect(await getDailyPlan()).toMatchObject({ id: 'exercise-plan', exerciseSetsToBePerformed });
});

test('the addresses of a film', async () => {
  expect(Object.keys(await getFilm())).toEqual(['video', 'webPlayer', 'thumbnail']);
});

test.each([
  [getMessages, { body: {} }, 'document: expected Array'],
  [getPlan, { body: { carePlan: { sections: [] } } }, 'carePlan.sections: expected >=1'],
  [getPlan, { body: { whenUpdated: 'text of the plan' } }, 'whenUpdated: expected a time'],
  [
    getPlan,
    { body: { patientTasks: { current: null, archived: null } } },
    'cannot both be undefined',
  ],
  [getPlan, { headers: { ETag: null } }, 'No eTag received'],
  [getOpenDiary, { body: { numberOfDiaries: 2 } }, 'We should not have more than 1'],
  [getFilm, { body: { thumbnail: null } }, 'thumbnail: expected'],
])('a flaw in an answer is refused: $2', async (read, fault, problem) => {
  clinic.faults.push({ path: '*', ...fault });
  await expect(read()).rejects.toThrow(problem);
});
