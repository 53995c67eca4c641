/*
 * Shows the patient's tasks in two groups, the current ones in full and the archived ones behind a
 * toggle that starts folded. The registry supplies the summary component for a task's type, and a
 * notice to update the app takes its place when there is none.
 */
import type { PatientPlan, PatientTask } from '@ql/domain/patient-plan';
import {
  completedGeneralPatientTaskSelector,
  completedReadContentPatientTaskSelector,
} from '@ql/state/patient-plan';
import type { RootState } from '@ql/state/store';
import { useState } from 'react';
import { View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { IconArrowBulletDown, IconArrowBulletUp, IconWarning } from '../drawings';
import { styled, useTheme } from '../theme';
import { CentredText, defaultLayoutAnimation, SheetAfterLoss, ThemedPressable } from '../widgets';
import { PlanHeading } from './care-plan-view';
import { patientTaskLook, type PatientTaskInputs } from './registry';
import { TaskPanel, TaskTitle } from './task-panel';

const Tasks = styled(View, {}, (_, { layout, primitives }) => ({
  gap: primitives.spacing.large,
  paddingHorizontal: layout.screenPadding,
}));

const Toggle = styled(
  ThemedPressable,
  { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

/** For what only later versions of the application know. */
const UnsupportedTask = ({ patientTask }: PatientTaskInputs) => (
  <TaskPanel>
    <TaskTitle Icon={IconWarning} label="Unsupported" name={patientTask.displayName} />
    <CentredText>
      Your clinician has asked you to do this task, but your app is too old to support it. Please
      update the app and try again.
    </CentredText>
  </TaskPanel>
);

const summaryOf = (patientTask: PatientTask) => {
  // An unregistered type gives no look, the empty object then has no component, and the default
  // fills in. `UnsupportedTask` uses the bare `TaskPanel`, because `PatientTaskPanel` throws for a
  // type without a look.
  const { SummaryItemComponent = UnsupportedTask } = patientTaskLook(patientTask.task.type) ?? {};
  return <SummaryItemComponent key={patientTask.id} patientTask={patientTask} />;
};

/** Those that aren't folded, with their buttons. */
const openIds = (tasks: readonly PatientTask[]) => (state: RootState) =>
  tasks
    .map(({ id }) => id)
    .filter(
      (id) =>
        !completedGeneralPatientTaskSelector(state, id) &&
        !completedReadContentPatientTaskSelector(state, id),
    );

/** What the clinic asks the patient to do, and folded below it what it asked before. */
export function PatientTaskList({ current, archived }: NonNullable<PatientPlan['patientTasks']>) {
  const { text } = useTheme();
  // Folds the archived group as a whole; the folding of a single finished task is kept in its own
  // panel.
  const [isFolded, setFolded] = useState(true);
  const Arrow = isFolded ? IconArrowBulletDown : IconArrowBulletUp;
  // The animation is requested before the state change, since it is that change which alters the
  // layout.
  const toggle = () => {
    defaultLayoutAnimation();
    setFolded(!isFolded);
  };
  // `openIds` builds a new array on each run, so `shallowEqual` compares the ids themselves and
  // spares a render when they are the same. If tasks a and b are open and b is completed, the keys
  // go from a, b to a. Archived tasks are not counted.
  return (
    <Tasks>
      {current.length > 0 && (
        <PlanHeading role="heading">{"Things I'm being asked to do"}</PlanHeading>
      )}
      {current.map(summaryOf)}
      {archived.length > 0 && (
        <Toggle aria-expanded={!isFolded} onPress={toggle}>
          <PlanHeading style={{ flex: 1 }}>{"Things I've previously been asked to do"}</PlanHeading>
          <Arrow width={15} height={15} fill={text.defaultColor} />
        </Toggle>
      )}
      {!isFolded && archived.map(summaryOf)}
      <SheetAfterLoss keys={useSelector(openIds(current), shallowEqual)} />
    </Tasks>
  );
}
