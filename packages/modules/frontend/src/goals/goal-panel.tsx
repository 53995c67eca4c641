import type { Goal } from '@ql/domain/goals';
import { isConfirmed } from '@ql/platform/dialogs';
import { StyleSheet, View } from 'react-native';

import { getNavigationContainerRef, routing } from '../navigation';
import { styled } from '../theme';
import {
  CardText,
  CriticalButton,
  SummaryPanel,
  ThemedPressable,
  useToday,
  WhiteNavButton,
} from '../widgets';
import { describeDay } from './goal-dates';

const Body = styled(View, {}, (_, { primitives }) => ({
  gap: primitives.spacing.default,
  paddingHorizontal: primitives.spacing.default,
}));

const TaskRow = styled(
  ThemedPressable,
  { minHeight: 44, justifyContent: 'center' },
  ({ isLast }: { isLast: boolean }, { primitives: { colors, spacing } }) => ({
    paddingVertical: spacing.small,
    borderBottomWidth: isLast ? 0 : StyleSheet.hairlineWidth,
    borderBottomColor: colors.grey.dark,
  }),
);

const mayDelete = () =>
  isConfirmed(
    'Delete goal',
    'If you delete this goal you will no longer be able to view or record progress against it.\n\nAre you sure you want to delete this goal?',
    { title: 'Delete goal', style: 'destructive' },
  );

interface TasksInputs {
  readonly goal: Goal;
  readonly onPress: () => void;
}

/** What is still to do, and how much is done. */
function Tasks({ goal: { tasks }, onPress }: TasksInputs) {
  const open = tasks.filter(({ whenCompleted }) => !whenCompleted);
  const completed = tasks.length - open.length;
  const count = `${completed} completed task${completed === 1 ? '' : 's'}`;
  return (
    <View>
      {open.map(({ id, title }, place) => (
        <TaskRow key={id} isLast={place === open.length - 1 && completed === 0} onPress={onPress}>
          <CardText>{title}</CardText>
        </TaskRow>
      ))}
      {completed > 0 && (
        <TaskRow isLast onPress={onPress}>
          <CardText style={{ opacity: 0.7 }}>{open.length > 0 ? `And ${count}` : count}</CardText>
        </TaskRow>
      )}
    </View>
  );
}

interface GoalPanelInputs {
  readonly goal: Goal;
  readonly onDelete: (goal: Goal) => void;
}

export function GoalPanel({ goal, onDelete }: GoalPanelInputs) {
  const today = useToday();
  const { id, title, whenCreated, whenCompleted } = goal;
  const screens = () => routing(getNavigationContainerRef());
  const view = () => screens().push('Goals_View', { id });
  const remove = async () => {
    if (await mayDelete()) onDelete(goal);
  };
  return (
    <SummaryPanel
      title={title}
      bodyContent={
        <Body>
          {whenCompleted ? (
            <CardText>{`Completed ${describeDay(whenCompleted, today)}.`}</CardText>
          ) : (
            <Tasks goal={goal} onPress={view} />
          )}
        </Body>
      }
      expandedContent={
        <Body>
          <CardText>{`Goal created ${describeDay(whenCreated, today)}.`}</CardText>
          <WhiteNavButton
            title="Amend goal"
            subject={title}
            onPress={() => screens().push('Goals_AddAmend', { goalId: id })}
          />
          <CriticalButton title="Delete goal" subject={title} onPress={() => void remove()} />
        </Body>
      }
      {...(whenCompleted
        ? { primaryButtonTitle: 'View completed goal', primaryButtonOnPress: view }
        : { secondaryButtonTitle: 'View and record progress', secondaryButtonOnPress: view })}
    />
  );
}
