import type { Clock } from '@ql/core/dates';
import type { PatientPlan, PeriodicFrequency } from '@ql/domain/patient-plan';
import { StoredPatientTask } from '@ql/persistence/patient-plan';
import { patientPlanActions, patientPlanSelector } from '@ql/state/patient-plan';

import { done, type Section, type Tool } from '../tool';
import { archivedTasks, oncePerDay, pressUps, taskOf } from './sample-tasks';

const { addOrUpdatePatientPlan, load } = patientPlanActions;

type Tasks = NonNullable<PatientPlan['patientTasks']>;

interface Addition {
  readonly isStored: boolean;
  readonly tasks: (clock: Clock) => Partial<Tasks>;
}

const add =
  ({ isStored, tasks }: Addition): Tool =>
  ({ clock, state, dispatch }) => {
    const plan = patientPlanSelector(state);
    if (!plan) return { title: "User doesn't have a patient plan." };
    const { current = [], archived = [] } = plan.patientTasks ?? {};
    const added = tasks(clock);
    const changed: PatientPlan = {
      ...plan,
      patientTasks: {
        current: [...current, ...(added.current ?? [])],
        archived: [...archived, ...(added.archived ?? [])],
      },
    };
    if (isStored) {
      dispatch(addOrUpdatePatientPlan.request(changed));
      return done;
    }
    dispatch(addOrUpdatePatientPlan.success(changed));
    return {
      ...done,
      text: 'NOTE: The record is not persisted. It will disappear if you relaunch the app.',
    };
  };

const addExercises = (suggestedFrequency?: PeriodicFrequency) =>
  add({
    isStored: true,
    tasks: (clock) => ({
      current: [taskOf(pressUps, clock, { displayName: 'Your exercises', suggestedFrequency })],
    }),
  });

export const patientPlan: Section = {
  title: '👩‍️Patient Plan',
  needs: 'patientPlan',
  rows: [
    { label: '🚩 Add a BEP task 🚩', tool: addExercises(oncePerDay) },
    { label: '🚩 ...without suggested frequency 🚩', tool: addExercises() },
    {
      label: '🚩 Add an unsupported task 🚩',
      tool: add({
        isStored: false,
        tasks: (clock) => ({
          current: [
            taskOf({ type: 'unsupported-task-type' }, clock, {
              displayName: 'Complete anxiety programme',
              instructions: 'Please complete it in two weeks',
            }),
          ],
        }),
      }),
    },
    {
      label: '📩 Add archived tasks 📩',
      tool: add({
        isStored: false,
        tasks: (clock) => ({ archived: archivedTasks(clock) }),
      }),
    },
    {
      label: '🕑 Backdate task creation by 1 month 🕑',
      tool({ database, dispatch }) {
        database.write(() => {
          for (const row of database.objects(StoredPatientTask)) {
            const { whenCreated } = row.toDomainObject();
            database.update(row, { whenCreated: whenCreated.minusMonths(1).toString() });
          }
        });
        dispatch(load.request());
        return done;
      },
    },
  ],
};
