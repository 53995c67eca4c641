import { LocalDate } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { isFollowBasicExercisePlanTask, type BasicExercise } from '@ql/domain/patient-plan';
import { isConfirmed } from '@ql/platform/dialogs';
import { basicExercisesActions, bepDayRecordsByTaskSelector } from '@ql/state/exercises';
import { patientPlanTaskSelector } from '@ql/state/patient-plan';
import type { RootState } from '@ql/state/store';
import { useSelector } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { useLatestUnlessChosen, useRecord, useRequest } from '../widgets';

const isFinished = () =>
  isConfirmed(
    'Have you finished this exercise for the day?',
    "\nMake sure to do your exercises as per any instruction. Your progress will be shared with your clinic.\n\nDon't worry, we'll only ask you this once!",
    { title: 'Yes, mark as done' },
  );

type Inputs = ScreenProps<
  'BasicExercises_FollowBasicExercisePlanPatientTask' | 'BasicExercises_ViewBasicExercise'
>;

/** The exercises of a task, and what is done of them on the day of the screen. */
export function useExercisePlan({ navigation, route }: Inputs) {
  const { patientTaskId, date } = route.params;
  const day = LocalDate.ofEpochDay(date);
  useLatestUnlessChosen(
    day,
    (now) => now.toLocalDate(),
    (today) => navigation.setParams({ date: today.toEpochDay() }),
  );
  const patientTask = useRecord(
    (state) => patientPlanTaskSelector(state, patientTaskId),
    `Cannot find the PatientTask by id "${patientTaskId}"`,
  );
  const dayRecords = useSelector((state: RootState) =>
    bepDayRecordsByTaskSelector(state, patientTaskId),
  );
  const record = useRequest(basicExercisesActions.recordBasicExerciseCompleted);
  if (!patientTask) return undefined;

  const { task } = patientTask;
  if (!isFollowBasicExercisePlanTask(task)) {
    throw new IllegalStateError('Patient.task must be a FollowBasicExercisePlanTask');
  }
  const { exercises } = task.basicExercisePlan;
  const done = dayRecords?.get(date)?.exerciseRecords ?? [];
  return {
    patientTask,
    exercises,
    day,
    numberDone: done.length,
    isDone: (exercise: BasicExercise) =>
      done.some(({ exerciseIndex }) => exercises[exerciseIndex] === exercise),
    hasMarksOn: (other: LocalDate) => dayRecords?.has(other.toEpochDay()) ?? false,
    /** Says whether it was recorded. Before the first one of a task the patient is asked. */
    mark: async (exercise: BasicExercise) =>
      (!!dayRecords || (await isFinished())) && (await record({ exercise, patientTask, day })),
  };
}

export type ExercisePlan = NonNullable<ReturnType<typeof useExercisePlan>>;
