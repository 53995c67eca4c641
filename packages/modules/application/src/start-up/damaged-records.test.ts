import * as samples from '@ql/api/samples';
import { boundClock } from '@ql/core/container';
import { throwIfUndefined } from '@ql/core/errors';
import { defineAssessment, registerAssessmentType } from '@ql/domain/assessments';
import { SyncItemType } from '@ql/domain/outbox';
import { item, NumericQuestion } from '@ql/domain/questions';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import { StoredBookmark } from '@ql/persistence/content';
import type { Database } from '@ql/persistence/database';
import {
  StoredDiary,
  StoredDiaryEntry,
  StoredDiaryNotificationSchedule,
  StoredDiaryNotificationSchedules,
  StoredFinishedDiary,
} from '@ql/persistence/diaries';
import { StoredSharedFile } from '@ql/persistence/files';
import { StoredDraftMessageToClinic, StoredMessage } from '@ql/persistence/messages';
import { recordForPlatform } from '@ql/persistence/outbox';
import { StoredCarePlan, StoredPatientPlan, StoredPatientTask } from '@ql/persistence/patient-plan';
import { StoredProgramme, StoredProgrammeCompletedTask } from '@ql/persistence/programmes';
import {
  StoredCBTSymptomObservation,
  StoredCBTSymptomTracker,
} from '@ql/persistence/symptom-trackers';
import { contentActions } from '@ql/state/content';
import { diariesActions } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import type { Action } from 'redux';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';
import '../testing/every-kind';

const USERNAME = 'everything@example.org';
const { clinic, phone, restart } = phoneOfEachTest(USERNAME);

const { when, diary, programme, file } = samples;

/** The first of them is damaged. */
const twoOf = <Item extends object>(item: Item | undefined) =>
  ['damaged', 'whole'].map((id) => ({ ...throwIfUndefined(item), id }));

const openDiary = { ...diary, entries: twoOf(diary.entries[0]) };
const symptomTracker = {
  ...samples.symptomTracker,
  end: undefined,
  observations: twoOf(samples.symptomTracker.observations[0]),
};
const { task } = samples.programmeTaskDone;
const part = { id: 'part', name: '', progressLabel: '', tasks: [task, { ...task, id: 'next' }] };
const startedProgramme = {
  ...programme,
  plan: { ...programme.plan, parts: [part] },
  whenFinishedOrAbandoned: undefined,
  completedTasks: twoOf(samples.programmeTaskDone),
};
const ownMessage = {
  id: 'message',
  sender: { type: 'Patient', personIdentity: { name: 'Alex' } },
  whenSent: when,
  subject: 'My knee',
  body: 'It is swollen',
  attachments: [{ type: 'FILES', files: twoOf(file) }],
} as const;

const questions = ['damaged', 'whole'].map((id) => new NumericQuestion(id, id, 0));
const questionnaire = defineAssessment({
  key: 'PHQ-9',
  name: 'Mood',
  description: '',
  items: () => questions.map((question) => item(question, question.identifier)),
  score: { name: 'MOOD', minimum: 0, style: 'ValueOnly', decimalPlacesToRoundScoreTo: 0 },
});
registerAssessmentType(questionnaire);
const answers = new Map(questions.map((question) => [question.identifier, question.respond(1)]));

const welcome = { packageId: 'sample-library', id: 'article-welcome' };

type Queue = Parameters<Parameters<typeof recordForPlatform>[2]>[0];

interface Case {
  readonly damage: (database: Database, queue: Queue) => void;
  /** What the patient does after the start. */
  readonly act?: Action;
  readonly seen: (state: RootState) => object | undefined;
  /** What the patient sees without a network, and once there is one if that is more. */
  readonly before: object;
  readonly after?: object;
  /** What the clinic gets then, by the ends of the addresses. */
  readonly received?: readonly string[];
}

const cases: Readonly<Record<string, Case>> = {
  'an entry of an open diary, its start, and how long it is to go on': {
    damage(database) {
      database.create(StoredDiary, StoredDiary.from(openDiary));
      database.set(StoredDiaryEntry, 'damaged', { responses: '?' });
      const times = { whenStarts: '?', whenLastSeen: '?', targetDuration: '?' };
      database.set(StoredDiary, diary.id, times);
    },
    seen: ({ diaries }) => diaries.active?.get(diary.type.key)?.entries,
    before: [{ id: 'whole' }],
  },
  'an entry of a finished diary that waits to be sent': {
    damage(database, queue) {
      database.create(StoredFinishedDiary, StoredFinishedDiary.from(openDiary));
      database.set(StoredDiaryEntry, 'damaged', { responses: '?' });
      queue(SyncItemType.Diary_Finished, diary.id);
    },
    act: diariesActions.openFinishedDiary.request(diary.id),
    seen: ({ diaries }) => [...diaries.opened.values()],
    before: [{ entries: [{ id: 'whole' }] }],
    received: ['finish'],
  },
  'a reminder of the last diary': {
    damage(database) {
      const schedules = twoOf({ when: when.toLocalTime() });
      const reminders = { id: 'reminders', type: diary.type, schedules };
      database.create(
        StoredDiaryNotificationSchedules,
        StoredDiaryNotificationSchedules.from(reminders),
      );
      database.set(StoredDiaryNotificationSchedule, 'damaged', { when: '' });
    },
    act: diariesActions.startDiary.request({ diaryType: diary.type }),
    seen: ({ diaries }) => [...(diaries.active?.values() ?? [])],
    before: [{ entries: [] }],
    received: ['diaries'],
  },
  'an answer of a questionnaire that waits to be sent': {
    damage(database, queue) {
      const completed = questionnaire.completedAssessment.restore('completed', when, answers);
      const row = StoredCompletedAssessment.from(completed);
      const responses = row.responses.replace('"number"', '"lost"');
      database.create(StoredCompletedAssessment, { ...row, responses });
      queue(SyncItemType.CompletedAssessment, 'completed');
    },
    seen: ({ assessments }) =>
      [...assessments.completed.byId.values()].map(({ score, responses }) => [
        score,
        ...responses.keys(),
      ]),
    before: [[undefined, 'whole']],
    received: ['completed-assessments'],
  },
  'an observation of a symptom tracker': {
    damage(database, queue) {
      database.create(StoredCBTSymptomTracker, StoredCBTSymptomTracker.from(symptomTracker));
      database.set(StoredCBTSymptomObservation, 'damaged', { whenObserved: '?' });
      queue(SyncItemType.CBTSymptomTracker_Start, symptomTracker.id);
      queue(SyncItemType.CBTSymptomObservation, 'whole');
    },
    seen: ({ mentalDuradu }) => [...mentalDuradu.cbtSymptomTrackers.byId.values()],
    before: [{ observations: [{ id: 'whole' }] }],
    received: ['cbt-symptom-trackers', 'observations'],
  },
  'the end of a symptom tracker': {
    damage(database, queue) {
      database.create(StoredCBTSymptomTracker, StoredCBTSymptomTracker.from(symptomTracker));
      database.set(StoredCBTSymptomTracker, symptomTracker.id, { end: '?' });
      queue(SyncItemType.CBTSymptomTracker_Start, symptomTracker.id);
      queue(SyncItemType.CBTSymptomTracker_Stop, symptomTracker.id);
    },
    seen: ({ mentalDuradu }) => [...mentalDuradu.cbtSymptomTrackers.byId.values()],
    before: [{ id: symptomTracker.id }],
    received: ['cbt-symptom-trackers', expect.any(String)],
  },
  'a completed task that the plan of its programme no longer knows': {
    damage(database, queue) {
      database.create(StoredProgramme, StoredProgramme.from(startedProgramme));
      database.set(StoredProgrammeCompletedTask, 'damaged', { taskId: 'gone' });
      queue(SyncItemType.Programme_Task_Completed, 'whole');
    },
    seen: ({ programmes }) => programmes.started,
    before: [{ completedTasks: [{ id: 'whole' }] }],
    received: ['tasks'],
  },
  'a file of a message that the patient writes': {
    damage(database) {
      const draft = { body: 'My left knee', draftAttachedFiles: twoOf(file) };
      database.create(StoredDraftMessageToClinic, StoredDraftMessageToClinic.from(draft));
      database.set(StoredSharedFile, 'damaged', { whenCreated: '?' });
    },
    seen: ({ message }) => message.draftMessageToClinic,
    before: { body: 'My left knee', draftAttachedFiles: [{ id: 'whole' }] },
  },
  'a file of a message that waits to be sent': {
    damage(database, queue) {
      database.create(StoredMessage, StoredMessage.from(ownMessage));
      database.set(StoredSharedFile, 'damaged', { whenCreated: '?' });
      queue(SyncItemType.Message_Send, ownMessage.id);
    },
    seen: ({ message }) => message.messages.get(ownMessage.id)?.attachments,
    before: [{ files: [{ id: 'whole' }] }],
    received: ['messages'],
  },
  'a task of the plan': {
    damage: (database) => database.set(StoredPatientTask, 'task-1', { whenCreated: '?' }),
    seen: ({ patientPlan }) => patientPlan.patientPlan?.patientTasks?.current,
    before: [{ id: 'task-2' }, { id: 'task-3' }],
    after: [{ id: 'task-1' }, { id: 'task-2' }, { id: 'task-3' }],
  },
  'the address of a bookmark': {
    damage(database) {
      const whenCreated = when.toString();
      database.create(StoredBookmark, { whenCreated, packageVersionWhenBookmarked: 1 });
    },
    act: contentActions.addBookmark.request({ location: welcome, context: 'article' }),
    seen: ({ content }) => content.bookmarks,
    before: [{ contentIdentity: { location: welcome } }],
  },
  'the time of the plan': {
    damage: (database) =>
      database.update(throwIfUndefined(database.objects(StoredPatientPlan)[0]), {
        whenUpdated: '?',
      }),
    seen: ({ patientPlan }) => {
      const { whenUpdated, patientTasks } = patientPlan.patientPlan ?? {};
      return [patientTasks?.current.length, typeof whenUpdated];
    },
    before: [3, 'undefined'],
    after: [3, 'object'],
  },
  'the care plan': {
    damage: (database) => database.set(StoredCarePlan, 'care-1', { whenCreated: '?' }),
    seen: ({ patientPlan }) => {
      const { carePlan, patientTasks } = patientPlan.patientPlan ?? {};
      return [patientTasks?.current.length, carePlan?.sections.length];
    },
    before: [3, undefined],
    after: [3, 2],
  },
};

test.each(Object.entries(cases))('%s costs nothing else', async (_, row) => {
  const { damage, act, seen, before, after = before, received = [] } = row;
  clinic().faults.push({ path: '*', cut: 'before' });
  const { database } = phone();
  recordForPlatform(database, boundClock(), (queue) => damage(database, queue));
  await restart();
  if (act) phone().dispatch(act);
  await phone().settle();
  expect(seen(phone().state())).toMatchObject(before);

  clinic().faults.length = 0;
  await phone().pass(70);
  expect(seen(phone().state())).toMatchObject(after);
  const arrived = clinic()
    .journal.filter(({ method, status = 0 }) => method.startsWith('P') && status < 300)
    .map(({ path }) => path.split('/').at(-1));
  expect(arrived.filter((end) => end !== 'synchronisation')).toEqual(received);
});
