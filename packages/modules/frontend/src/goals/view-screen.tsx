import { boundClock } from '@ql/core/container';
import { ZonedDateTime, mondayOf } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import type { Goal, GoalTask } from '@ql/domain/goals';
import { isConfirmed } from '@ql/platform/dialogs';
import { random } from '@ql/platform/random';
import { goalsActions, goalsSelector, goalsStateSelector } from '@ql/state/goals';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconEdit, IconGoals } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  BasicText,
  ConfirmButton,
  ContentHeader,
  CriticalButton,
  defaultLayoutAnimation,
  Gone,
  NavigationHeaderButton,
  ScrollViewWithFade,
  StepPicker,
  useLatestUnlessChosen,
  useRecord,
  useRequest,
  useToday,
} from '../widgets';
import { describeDay } from './goal-dates';
import { TaskWeek } from './task-week';
import { daysOfWeek, weeksSince, type DailyTaskState, type TaskDay } from './weeks';

function AmendButton({ navigation, route }: ScreenProps<'Goals_View'>) {
  const { id: goalId } = route.params;
  const isGone = !useSelector(goalsSelector).has(goalId);
  if (isGone) return null;
  return (
    <NavigationHeaderButton
      icon={IconEdit}
      accessibilityLabel="Amend Goal"
      onPress={() => routing(navigation).push('Goals_AddAmend', { goalId })}
    />
  );
}

export const goalViewOptions = (
  inputs: ScreenProps<'Goals_View'>,
): NativeStackNavigationOptions => ({
  title: 'Goal progress',
  headerRight: () => <AmendButton {...inputs} />,
});

const Page = styled(View, {}, (_, { layout, primitives }) => ({
  gap: primitives.spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

const marks = {
  complete: {
    title: 'Mark goal as completed',
    message:
      'If you mark this goal as complete it will be displayed in your list of completed goals.\n\nYou will still be able to view and mark it as incomplete at a later date.',
    Button: ConfirmButton,
  },
  incomplete: {
    title: 'Mark goal as incomplete',
    message:
      'If you mark this goal as incomplete it will be displayed in your list of goals.\n\nYou will still be able to mark it as complete at a later date.',
    Button: CriticalButton,
  },
};

interface GoalViewInputs extends Pick<ScreenProps<'Goals_View'>, 'navigation'> {
  readonly goal: Goal;
}

function GoalView({ navigation, goal }: GoalViewInputs) {
  const { id } = goal;
  const dispatch = useDispatch();
  const save = useRequest(goalsActions.updateGoal);
  const recorded = useSelector(goalsStateSelector);
  const today = useToday();
  const created = goal.whenCreated.toLocalDate();
  const weeks = weeksSince(created, today);
  const [chosenMonday, setMonday] = useState(() => mondayOf(today));
  useLatestUnlessChosen(chosenMonday, (now) => mondayOf(now.toLocalDate()), setMonday);
  const week = throwIfUndefined(
    weeks.find(({ monday }) => monday.equals(chosenMonday)) ?? weeks.at(-1),
  );
  const shownDay = week.monday.toEpochDay();
  const load = useEffectEvent(() => {
    const period = { startDate: week.monday, endDate: week.monday.plusWeeks(1) };
    dispatch(goalsActions.loadActionedTasks.request({ goal, ...period }));
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    // Another tab may show the same goal at another week, and only one of them is loaded.
    if (isFocused) load();
  }, [isFocused, shownDay]);
  useFocusEffect(useCallback(() => void dispatch(goalsActions.goalViewed(id)), [dispatch, id]));

  const entriesOf = (task: GoalTask) => ({
    completed: recorded.completed.get(task.id) ?? [],
    failed: recorded.failed.get(task.id) ?? [],
  });

  function record(task: GoalTask, { date, state }: TaskDay, wanted: DailyTaskState) {
    if (state === wanted) {
      const { completed, failed } = entriesOf(task);
      const entry = [...completed, ...failed].find(({ taskDate }) => taskDate.equals(date));
      if (entry) dispatch(goalsActions.removeRecordedTask.request(entry));
      return;
    }
    const entry = { id: random.uuid(), taskDate: date, goal, task };
    if (wanted === 'completed') dispatch(goalsActions.recordCompletedTask.request(entry));
    else dispatch(goalsActions.recordFailedTask.request(entry));
  }

  const toggled = <Part extends Goal | GoalTask>(part: Part): Part => ({
    ...part,
    whenCompleted: part.whenCompleted ? undefined : ZonedDateTime.now(boundClock()),
  });
  const toggleTask = (task: GoalTask) =>
    save({ ...goal, tasks: goal.tasks.map((one) => (one === task ? toggled(one) : one)) });

  const { title, message, Button } = goal.whenCompleted ? marks.incomplete : marks.complete;
  const mark = async () => {
    const marked = toggled(goal);
    if (!(await isConfirmed(title, message, { title }))) return;
    if (await save(marked)) routing(navigation).pop();
  };

  return (
    <ScrollViewWithFade>
      <Page>
        <View>
          <ContentHeader role="heading">{goal.title}</ContentHeader>
          {goal.whenCompleted && (
            <BasicText>{`Completed ${describeDay(goal.whenCompleted, today)}.`}</BasicText>
          )}
        </View>
        <StepPicker
          name="Date"
          items={weeks.map((value) => ({ label: value.label, value }))}
          value={week}
          onChange={({ monday }) => {
            defaultLayoutAnimation();
            setMonday(monday);
          }}
        />
        {goal.tasks.map((task) => (
          <TaskWeek
            key={task.id}
            task={task}
            days={daysOfWeek(week.monday, entriesOf(task), created, today)}
            onToggleCompleted={() => toggleTask(task)}
            onRecord={(day, wanted) => record(task, day, wanted)}
          />
        ))}
        <Button title={title} onPress={() => void mark()} />
      </Page>
    </ScrollViewWithFade>
  );
}

/** How a goal's tasks went, one week at a time. */
export function GoalViewScreen({ navigation, route }: ScreenProps<'Goals_View'>) {
  const { id } = route.params;
  const goal = useRecord((state) => goalsSelector(state).get(id), `No goal found for id: ${id}`);
  if (!goal) return <Gone Icon={IconGoals}>This goal has been deleted</Gone>;
  return <GoalView navigation={navigation} goal={goal} />;
}
