import { View } from 'react-native';

import { IconExercise } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { ClinicianInstructions } from '../patient-plan/clinician-instructions';
import { ArchiveNotice, TaskTitle } from '../patient-plan/task-panel';
import { styled } from '../theme';
import { Bold, CentredText, DayPicker, Gone, ScrollViewWithFade, useToday } from '../widgets';
import { labelOfDay, nameOfDay } from './days';
import { ExerciseItem } from './exercise-item';
import { useExercisePlan } from './exercise-plan';

const Top = styled(View, {}, (_, { layout }) => ({ paddingHorizontal: layout.screenPadding }));

const Header = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingBottom: spacing.large,
}));

/** What the clinic asks for every day, and what is done of it on one of them. */
export function ExercisePlanScreen({
  navigation,
  route,
}: ScreenProps<'BasicExercises_FollowBasicExercisePlanPatientTask'>) {
  const today = useToday();
  const plan = useExercisePlan({ navigation, route });
  if (!plan) {
    return <Gone Icon={IconExercise}>This exercise plan is no longer available</Gone>;
  }

  const { patientTask, exercises, day, numberDone, isDone, hasMarksOn, mark } = plan;
  const { patientTaskId, date } = route.params;
  const dayName = nameOfDay(day, today);
  const whenCreated = patientTask.whenCreated.toLocalDate();
  const tomorrow = today.plusDays(1);
  // The shown day is always among them: a flight west can turn it into tomorrow.
  const earliest = whenCreated.isAfter(day) ? day : whenCreated;
  const latest = hasMarksOn(tomorrow) || day.isAfter(today) ? tomorrow : today;
  return (
    <>
      <Top>
        <DayPicker
          analyticsId="follow-basic-exercise-patient-task-screen-day-picker"
          currentDay={day}
          earliestSelectableDay={earliest}
          latestSelectableDay={latest}
          labelFormatter={labelOfDay}
          onCurrentDayChange={(chosen) =>
            navigation.setParams({ date: chosen.toEpochDay(), openedFrom: 'day-picker' })
          }
        />
      </Top>
      <ScrollViewWithFade>
        <Header>
          <TaskTitle Icon={IconExercise} label="Exercises" name={patientTask.displayName} />
          <ArchiveNotice {...patientTask} />
          {patientTask.instructions && (
            <ClinicianInstructions instructions={patientTask.instructions} />
          )}
          <CentredText>
            {day.equals(today) ? "You've marked" : 'You marked'}{' '}
            <Bold>{`${numberDone} of ${exercises.length}`}</Bold> exercises done for{' '}
            <Bold>{dayName}</Bold>
          </CentredText>
        </Header>
        {exercises.map((exercise, exerciseIndex) => (
          <ExerciseItem
            key={exercise.id}
            exercise={exercise}
            place={`Exercise ${exerciseIndex + 1}`}
            day={dayName}
            isDone={isDone(exercise)}
            onOpen={() =>
              routing(navigation).push('BasicExercises_ViewBasicExercise', {
                patientTaskId,
                date,
                exerciseIndex,
              })
            }
            onMark={() => void mark(exercise)}
          />
        ))}
      </ScrollViewWithFade>
    </>
  );
}
