import { isArchivedPatientTask } from '@ql/domain/patient-plan';
import { isReadContentTask, readContentTaskType } from '@ql/domain/programmes';
import { alert } from '@ql/platform/dialogs';
import { contentActions, packageVersionSelector } from '@ql/state/content';
import { completedReadContentPatientTaskSelector } from '@ql/state/patient-plan';
import type { RootState } from '@ql/state/store';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { IconLibrary } from '../drawings';
import { getNavigationContainerRef, routing, useReturn } from '../navigation';
import { ConfirmButton, defaultLayoutAnimation, NavButton } from '../widgets';
import { tasksAnalyticsEventActions } from './analytics';
import { TaskButtons } from './buttons';
import { ClinicianInstructions } from './clinician-instructions';
import type { PatientTaskInputs, PatientTaskLook } from './registry';
import { confirmDone, PatientTaskPanel } from './task-panel';

/** An article or a collection to read. */
function ReadContentTask({ patientTask }: PatientTaskInputs) {
  const { id, displayName, instructions, task } = patientTask;
  const dispatch = useDispatch();
  const isDone = useSelector(
    (state: RootState) => completedReadContentPatientTaskSelector(state, id) !== undefined,
  );
  const hasArrived = useSelector(
    (state: RootState) =>
      isReadContentTask(task) &&
      packageVersionSelector(state, task.contentLocation.packageId) !== undefined,
  );
  const [hasReturned, setReturned] = useState(false);
  const open = useReturn(() => {
    defaultLayoutAnimation();
    setReturned(true);
  });
  const isArchived = isArchivedPatientTask(patientTask);

  const view = () => {
    if (!isReadContentTask(task)) return;
    open();
    // It finds out what stands there, and waits for it where it is still on its way.
    routing(getNavigationContainerRef()).push(
      'Content_ViewContentPendingDownloadLauncher',
      task.contentLocation,
    );
    dispatch(tasksAnalyticsEventActions.patientTaskViewed(patientTask));
  };
  const markAsDone = async () => {
    if (!hasArrived) {
      await alert(
        'The article has to arrive first',
        'Please press "View now" to see whether it is on its way.',
      );
      return;
    }
    if (!(await confirmDone())) return;
    defaultLayoutAnimation();
    dispatch(contentActions.completeReadContentPatientTask.request(patientTask));
    dispatch(tasksAnalyticsEventActions.patientTaskMarkedAsDone(patientTask));
  };

  const DoneButton = hasReturned && !isArchived ? ConfirmButton : NavButton;
  const ViewButton = hasReturned || isArchived ? NavButton : ConfirmButton;
  return (
    <PatientTaskPanel patientTask={patientTask} isDone={isDone}>
      {instructions && <ClinicianInstructions instructions={instructions} inactive={isArchived} />}
      {isDone ? (
        <NavButton title="View now" subject={displayName} onPress={view} />
      ) : (
        <TaskButtons>
          <DoneButton
            fullwidth
            title="Mark as done"
            subject={displayName}
            onPress={() => void markAsDone()}
          />
          <ViewButton fullwidth title="View now" subject={displayName} onPress={view} />
        </TaskButtons>
      )}
    </PatientTaskPanel>
  );
}

export const readContentTaskLook: PatientTaskLook = {
  taskType: readContentTaskType,
  SummaryItemComponent: ReadContentTask,
  activity: { Icon: IconLibrary, label: 'Read' },
};
