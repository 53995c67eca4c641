import { formatTemporalAmount } from '@ql/core/formatting';
import type { ProgrammeTask, ProgrammeTaskStatus } from '@ql/domain/programmes';
import { device } from '@ql/platform/device';
import { View } from 'react-native';

import { IconSkip, IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  CentredText,
  ConfirmButton,
  ExpandableContainer,
  Overlapping,
  Text,
  ThemedPressable,
  TopDropShadow,
  WhiteNavButton,
} from '../widgets';
import { programmeTaskLook } from './registry';

interface TaskInputs {
  readonly task: ProgrammeTask;
  readonly status: ProgrammeTaskStatus;
  /** The one that comes next. */
  readonly isNext: boolean;
}

function TaskSign({ task, status, isNext }: TaskInputs) {
  const { black, grey, success } = useTheme().primitives.colors;
  const { TaskIcon } = programmeTaskLook(task);
  if (status === 'Todo') {
    if (isNext) return <TaskIcon width={18} height={18} fill={black} />;
    return <TaskIcon width={15} height={15} fill={black} accessibilityLabel="Todo" />;
  }
  return (
    <Overlapping behind={<TaskIcon width={18} height={18} fill={grey.light} />}>
      {status === 'Completed' ? (
        <IconTick width={19} height={16} fill={success} accessibilityLabel="Complete" />
      ) : (
        <IconSkip width={18} height={14} fill={grey.darkest} accessibilityLabel="Skipped" />
      )}
    </Overlapping>
  );
}

const Heading = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  (_, { primitives: { spacing } }) => ({ gap: spacing.small, paddingVertical: spacing.small }),
);

const SignBox = styled(View, { width: 20, alignItems: 'center' });

const Name = styled(
  Text,
  {},
  ({ task }: { readonly task: TaskInputs }, { text, primitives: { colors, font } }) => ({
    ...font.size.default,
    ...font.weight[task.isNext ? 'bold' : 'regular'],
    color: task.status === 'Skipped' ? colors.grey.darkest : text.defaultColor,
  }),
);

const Note = styled(Text, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.small,
  color: colors.grey.darkest,
}));

const Panel = styled(
  View,
  { alignItems: 'center', overflow: 'hidden' },
  (_, { layout, primitives: { colors, spacing } }) => ({
    gap: spacing.default,
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.large,
    backgroundColor: colors.grey.light,
  }),
);

const TopShade = styled(View, { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0.6 });

const SkipButton = styled(
  ThemedPressable,
  { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  (_, { primitives: { spacing } }) => ({
    gap: spacing.smaller,
    paddingHorizontal: spacing.large,
    marginBottom: -spacing.default,
  }),
);

interface TaskActions {
  readonly onStart: () => void;
  readonly onSkip: () => void;
}

function TaskPanel({ task, status, isNext, onStart, onSkip }: TaskInputs & TaskActions) {
  const { primitives } = useTheme();
  const { getStartTaskButtonTitle } = programmeTaskLook(task);
  const StartButton = isNext ? ConfirmButton : WhiteNavButton;
  const title = getStartTaskButtonTitle(status);
  return (
    <Panel>
      <TopShade>
        <TopDropShadow />
      </TopShade>
      {task.strapline && <CentredText>{task.strapline}</CentredText>}
      <StartButton title={title} subject={task.name} onPress={onStart} />
      {task.canBeSkipped && status === 'Todo' && (
        <SkipButton borderless accessibilityLabel={`skip, ${task.name}`} onPress={onSkip}>
          <Note>skip</Note>
          <IconSkip width={12} height={12} fill={primitives.colors.grey.darkest} />
        </SkipButton>
      )}
      {task.canBeSkipped && status === 'Skipped' && <Note>skipped</Note>}
    </Panel>
  );
}

interface TaskRowInputs extends TaskInputs, TaskActions {
  readonly isOpen: boolean;
  readonly onToggle: (isOpen: boolean) => void;
}

/** A task of a programme. What can be done with it lies under its name; the next one is always open. */
export function TaskRow({ isOpen, onToggle, onStart, onSkip, ...inputs }: TaskRowInputs) {
  const { layout } = useTheme();
  const { task, isNext } = inputs;
  const isWhole = isOpen || isNext;
  const { approximateTimeToComplete: time } = task;
  return (
    <ExpandableContainer
      disabled={isNext}
      shouldStartExpanded={isOpen}
      onToggle={onToggle}
      style={{ paddingHorizontal: layout.screenPadding }}
      headingContent={
        <Heading>
          <SignBox>
            <TaskSign {...inputs} />
          </SignBox>
          <View style={{ flex: 1 }}>
            <Name task={inputs} numberOfLines={isWhole || device.fontScale() > 1 ? undefined : 1}>
              {task.name}
            </Name>
            {time && isWhole && (
              <Note>{`Approximately ${formatTemporalAmount(time, 'Long')} reading time`}</Note>
            )}
          </View>
        </Heading>
      }
      bodyContent={<TaskPanel {...inputs} onStart={onStart} onSkip={onSkip} />}
    />
  );
}
