/*
 * Supplies the common frame of a task in the plan: a white panel with the icon and label of its
 * type, its name, a notice if the clinic has removed it, and the content passed in as children. A
 * finished task gets a pressable title that folds and unfolds that content, while one still to do
 * shows it at once. The smaller pieces are exported too, so a task can be drawn without a
 * registered look. Confirming that a task is done is only a question here; the caller acts on the
 * answer.
 */
import { throwIfUndefined } from '@ql/core/errors';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { PatientTask } from '@ql/domain/patient-plan';
import { device } from '@ql/platform/device';
import { isConfirmed } from '@ql/platform/dialogs';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { IconArrowBulletDown, IconArrowBulletUp, IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  Bold,
  defaultDropShadow,
  defaultLayoutAnimation,
  Row,
  Text,
  ThemedPressable,
  type IconType,
} from '../widgets';
import { tasksAnalyticsEventActions } from './analytics';
import { patientTaskLook } from './registry';

export const TaskPanel = styled(
  View,
  defaultDropShadow,
  (_, { summaryPanel, primitives: { colors, spacing } }) => ({
    gap: spacing.default,
    padding: spacing.default,
    borderRadius: summaryPanel.borderRadius,
    borderWidth: summaryPanel.borderWidth,
    borderColor: summaryPanel.borderColor,
    backgroundColor: colors.white,
  }),
);

const Title = styled(Text, { flex: 1 }, (_, { summaryPanel, primitives }) => ({
  ...primitives.font.size.large,
  color: summaryPanel.headerColor,
}));

interface TaskTitleInputs {
  readonly Icon: IconType;
  readonly label: string;
  readonly name: string;
  /**
   * Limits the title to the font scale rounded up: one line at a scale of 1, two at 1.3, so that
   * larger letters still have room. Without it the title takes as many lines as it needs.
   */
  readonly isCut?: boolean;
}

/** What kind of task it is, and its name. */
export const TaskTitle = ({ Icon, label, name, isCut = false }: TaskTitleInputs) => (
  <Row gap="small" style={{ flex: 1 }}>
    <Icon width={25} height={25} fill="black" />
    <Title role="heading" numberOfLines={isCut ? Math.ceil(device.fontScale()) : undefined}>
      {label} - <Bold>{name}</Bold>
    </Title>
  </Row>
);

const Badge = styled(View, { alignItems: 'center' });

const Tick = styled(
  View,
  { width: 25, height: 25, alignItems: 'center', justifyContent: 'center' },
  (_, { patientPlan, primitives }) => ({
    borderRadius: primitives.corners.small,
    backgroundColor: patientPlan.doneColour,
  }),
);

const BadgeLabel = styled(Bold, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
}));

/**
 * The tick already carries the spoken label "Done", so the visible word is hidden from screen
 * readers to keep it from being read twice.
 */
const DoneBadge = ({ showLabel }: { readonly showLabel: boolean }) => (
  <Badge>
    <Tick>
      <IconTick width={20} height={20} fill="white" accessibilityLabel="Done" />
    </Tick>
    {showLabel && <BadgeLabel aria-hidden>DONE</BadgeLabel>}
  </Badge>
);

const Notice = styled(Text, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.default,
  color: colors.grey.darkest,
}));

/** When and why the clinic has removed a task, if it has. */
export function ArchiveNotice({ clinicallyArchived }: PatientTask) {
  // Takes the task's fields as its props, which lets the panel spread a whole task into it and
  // leave this test to decide whether anything appears.
  if (!clinicallyArchived) return null;
  const { whenArchived, reason } = clinicallyArchived;
  // The reason is optional: a missing or empty one leaves just the line with the date.
  return (
    <View>
      <Notice>
        {`Removed ${formatDate(whenArchived, StandardDateFormat.LongDateWithYear)} by your clinician`}
      </Notice>
      {reason && <Notice>{`"${reason}"`}</Notice>}
    </View>
  );
}

interface PatientTaskPanelInputs {
  readonly patientTask: PatientTask;
  /** A task that is done is folded until the patient wants to see it. */
  readonly isDone?: boolean;
  readonly children: ReactNode;
}

/** The frame of every task in the plan. */
export function PatientTaskPanel({
  patientTask,
  isDone = false,
  children,
}: PatientTaskPanelInputs) {
  const dispatch = useDispatch();
  const { text } = useTheme();
  // Starts collapsed even for a task that isn't done, where it has no effect yet. Once `isDone`
  // turns true, the panel folds without further work.
  const [isCollapsed, setCollapsed] = useState(true);
  // A type without a look is an error at this point, unlike in the task list, which checks for one
  // before it picks a component.
  const { Icon, label } = throwIfUndefined(
    patientTaskLook(patientTask.task.type),
    `Frontend config not found for: ${patientTask.task.type}`,
  ).activity;
  // The one value that decides whether the children show and whether the title is cut. Not done
  // and collapsed gives false, so the content is visible; done and collapsed gives true.
  const isFolded = isDone && isCollapsed;
  const title = (
    <TaskTitle Icon={Icon} label={label} name={patientTask.displayName} isCut={isFolded} />
  );
  const Arrow = isCollapsed ? IconArrowBulletDown : IconArrowBulletUp;
  const toggle = () => {
    defaultLayoutAnimation();
    // `isCollapsed` still holds the state before the press, so the event is sent on unfolding and
    // not on folding.
    if (isCollapsed) dispatch(tasksAnalyticsEventActions.patientTaskDoneTaskExpanded(patientTask));
    setCollapsed(!isCollapsed);
  };
  // The archive notice stands outside the folded part, so a finished task that was removed still
  // says so while it is closed. Only the finished form can be pressed, and there the arrow and the
  // badge's word follow `isCollapsed`.
  return (
    <TaskPanel>
      {isDone ? (
        <ThemedPressable aria-expanded={!isCollapsed} onPress={toggle}>
          <Row gap="small">
            {title}
            <DoneBadge showLabel={!isCollapsed} />
            <Arrow width={15} height={15} fill={text.defaultColor} />
          </Row>
        </ThemedPressable>
      ) : (
        title
      )}
      <ArchiveNotice {...patientTask} />
      {!isFolded && children}
    </TaskPanel>
  );
}

/** Whether the patient wants the clinic to know. */
export const confirmDone = () =>
  isConfirmed(
    "Let your clinic know that you've done this?",
    "You'll still be able to view it again later if you need to.",
    { title: "Yes, I've done this" },
  );
