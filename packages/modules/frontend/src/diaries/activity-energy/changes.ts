import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import type { Diary, DiaryEntry } from '@ql/domain/diaries';
import type { QuestionResponse } from '@ql/domain/questions';
import { activeDiaryByIdSelector } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

import { useSaveEntries, type EntryChanges } from '../save-entries';
import {
  activityEnergyEntry,
  activityQuestion,
  energyQuestion,
  EnergyUseEnum,
  type EnergyUse,
} from '../types/activity-energy-entry';
import { doingIn, indexOf, timeOf, type Doing } from './quarters';

type Change = (was: Doing) => Doing;

/** Pressed again, an energy goes. Nobody does anything in their sleep. */
export const pressEnergy =
  (energy: EnergyUse): Change =>
  ({ energy: was, activity }) => ({
    energy: energy === was ? undefined : energy,
    activity: energy === EnergyUseEnum.Sleep ? undefined : activity,
  });

/** Chosen again, an activity goes. */
export const pressActivity =
  (activity: string): Change =>
  ({ energy, activity: was }) => ({ energy, activity: activity === was ? undefined : activity });

/** What becomes of the entries of these quarters. One that tells nothing any more is removed. */
export function changeQuarters(
  diary: Diary,
  first: number,
  count: number,
  change: Change,
): EntryChanges {
  const { shown, hidden } = indexOf(diary);
  const [, whenQuestion] = activityEnergyEntry.createWhenQuestion(diary);
  const now = LocalDateTime.now(boundClock());
  const removed: DiaryEntry[] = [];
  const updated: DiaryEntry[] = [];
  const added: DiaryEntry[] = [];
  for (let quarter = first; quarter < first + count; quarter++) {
    removed.push(...(hidden.get(quarter) ?? []));
    const entry = shown.get(quarter);
    const { energy, activity } = change(doingIn(entry));
    if (energy || activity) {
      const responses: QuestionResponse[] = [
        // After a flight west what is recorded may lie in days to come.
        entry ? whenQuestion.restore(entry.when) : whenQuestion.respond(timeOf(quarter)),
      ];
      if (energy) responses.push(energyQuestion.respond(energy));
      if (activity) responses.push(activityQuestion.respond(activity));
      const answers = responses.map(
        (response) => [response.question.identifier, response] as const,
      );
      const made = activityEnergyEntry.create(new Map(answers), now);
      if (entry) updated.push({ ...made, id: entry.id });
      else added.push(made);
    } else if (entry) {
      removed.push(entry);
    }
  }
  return { removed, updated, added };
}

/** Changes the diary as it is now: what the screen shows may be older than the last press. */
export function useChangeQuarters(diaryId: string) {
  const store = useStore<RootState>();
  const save = useSaveEntries(diaryId);
  return useCallback(
    async (first: number, count: number, change: Change) => {
      const diary = activeDiaryByIdSelector(store.getState(), diaryId);
      return diary !== undefined && save(changeQuarters(diary, first, count, change));
    },
    [diaryId, store, save],
  );
}
