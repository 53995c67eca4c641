import { LocalDate } from '@ql/core/dates';
import {
  exercisesOf,
  followBasicExercisePlanTaskType,
  isArchivedPatientTask,
} from '@ql/domain/patient-plan';
import { bepDayRecordsByTaskSelector } from '@ql/state/exercises';
import { schedulesOfTaskSelector } from '@ql/state/patient-plan';
import type { RootState } from '@ql/state/store';
import { useDispatch, useSelector } from 'react-redux';

import { IconExercise, IconReminders, IconRemindersSet } from '../drawings';
import { getNavigationContainerRef, routing, type Routes } from '../navigation';
import { styled } from '../theme';
import { Bold, ConfirmButton, NavButton, Text, useToday } from '../widgets';
import { weeklyAdherence } from './adherence';
import { tasksAnalyticsEventActions } from './analytics';
import { TaskButtons } from './buttons';
import { ClinicianInstructions } from './clinician-instructions';
import type { PatientTaskInputs, PatientTaskLook } from './registry';
import { PatientTaskPanel } from './task-panel';
import { WeeklyAdherence } from './weekly-adherence';

const Frequency = styled(
  Text,
  { textAlign: 'center' },
  ({ isArchived }: { isArchived: boolean }, { text, primitives: { colors, font } }) => ({
    ...font.size.default,
    color: isArchived ? colors.grey.darker : text.defaultColor,
  }),
);

const Description = styled(Bold, {}, (_, { primitives }) => primitives.font.size.large);

/** How often the clinician would like it done, in the clinic's own words. */
function SuggestedFrequency({ patientTask }: PatientTaskInputs) {
  const { suggestedFrequency } = patientTask;
  if (!suggestedFrequency?.description) return null;
  return (
    <Frequency isArchived={isArchivedPatientTask(patientTask)}>
      Your clinician suggests doing these exercises{'\n'}
      <Description>{suggestedFrequency.description}</Description>
      {'\n'}or as instructed.
    </Frequency>
  );
}

type OpenedFrom = Routes['BasicExercises_FollowBasicExercisePlanPatientTask']['openedFrom'];

/** A plan of exercises, with what was done of it this week. */
function ExercisePlanTask({ patientTask }: PatientTaskInputs) {
  const { id, displayName, instructions } = patientTask;
  const dispatch = useDispatch();
  const dayRecords = useSelector((state: RootState) => bepDayRecordsByTaskSelector(state, id));
  const schedules = useSelector((state: RootState) => schedulesOfTaskSelector(state, id));
  const today = useToday();
  const isArchived = isArchivedPatientTask(patientTask);
  const hasSchedule = schedules.length > 0;
  const hasBegun = hasSchedule || !!dayRecords?.size;

  const open = (date: LocalDate, openedFrom: OpenedFrom) => {
    routing(getNavigationContainerRef()).push('BasicExercises_FollowBasicExercisePlanPatientTask', {
      patientTaskId: id,
      date: date.toEpochDay(),
      openedFrom,
    });
    dispatch(tasksAnalyticsEventActions.patientTaskViewed(patientTask));
  };

  const ScheduleButton = hasBegun || isArchived ? NavButton : ConfirmButton;
  const ViewButton = hasBegun && !isArchived ? ConfirmButton : NavButton;
  return (
    <PatientTaskPanel patientTask={patientTask}>
      <WeeklyAdherence
        weeklyAdherence={weeklyAdherence(
          patientTask,
          exercisesOf(patientTask).length,
          dayRecords,
          today,
        )}
        onDayPress={(date) => open(date, 'day-of-week-button')}
      />
      {instructions && <ClinicianInstructions instructions={instructions} inactive={isArchived} />}
      {!hasSchedule && <SuggestedFrequency patientTask={patientTask} />}
      <TaskButtons>
        <ScheduleButton
          fullwidth
          title={hasSchedule ? 'Amend schedule' : 'Set schedule'}
          subject={displayName}
          Icon={hasSchedule ? IconRemindersSet : IconReminders}
          contentContainerStyle={{ paddingHorizontal: 0, gap: 5 }}
          onPress={() =>
            routing(getNavigationContainerRef()).push('Tasks_ScheduleRepeatablePatientTask', {
              patientTaskId: id,
            })
          }
        />
        <ViewButton
          fullwidth
          title="View exercises"
          subject={displayName}
          onPress={() => open(today, 'view-exercises-button')}
        />
      </TaskButtons>
    </PatientTaskPanel>
  );
}

export const exerciseTaskLook: PatientTaskLook = {
  taskType: followBasicExercisePlanTaskType,
  SummaryItemComponent: ExercisePlanTask,
  activity: { Icon: IconExercise, label: 'Exercises' },
  schedule: {
    setScheduleScreenTitle: 'Set exercise schedule',
    amendScheduleScreenTitle: 'Amend exercise schedule',
    scheduleInformation: 'Schedule when you want to get notifications to do your exercises.',
    SuggestedFrequencyComponent: SuggestedFrequency,
  },
};
