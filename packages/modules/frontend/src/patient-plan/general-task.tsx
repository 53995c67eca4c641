import { generalTaskType, isArchivedPatientTask, isGeneralTask } from '@ql/domain/patient-plan';
import { completedGeneralPatientTaskSelector, tasksActions } from '@ql/state/patient-plan';
import type { RootState } from '@ql/state/store';
import { useDispatch, useSelector } from 'react-redux';

import { IconGeneralTask } from '../drawings';
import { ConfirmButton, defaultLayoutAnimation, NavButton } from '../widgets';
import { tasksAnalyticsEventActions } from './analytics';
import { ClinicianInstructions } from './clinician-instructions';
import { CollapsibleText } from './collapsible-text';
import type { PatientTaskInputs, PatientTaskLook } from './registry';
import { confirmDone, PatientTaskPanel } from './task-panel';

/** Anything that the clinic describes in words. */
function GeneralTask({ patientTask }: PatientTaskInputs) {
  const { id, displayName, instructions, task } = patientTask;
  const dispatch = useDispatch();
  const isDone = useSelector(
    (state: RootState) => completedGeneralPatientTaskSelector(state, id) !== undefined,
  );
  const isArchived = isArchivedPatientTask(patientTask);
  const Button = isArchived ? NavButton : ConfirmButton;

  const markAsDone = async () => {
    if (!(await confirmDone())) return;
    defaultLayoutAnimation();
    dispatch(tasksActions.completeGeneralPatientTask.request(patientTask));
    dispatch(tasksAnalyticsEventActions.patientTaskMarkedAsDone(patientTask));
  };

  return (
    <PatientTaskPanel patientTask={patientTask} isDone={isDone}>
      {instructions && <ClinicianInstructions instructions={instructions} inactive={isArchived} />}
      {isGeneralTask(task) && (
        <CollapsibleText
          text={task.description}
          maxLinesWhenCollapsed={isDone ? undefined : 2}
          onExpand={() =>
            dispatch(tasksAnalyticsEventActions.generalTaskDescriptionExpanded(patientTask))
          }
        />
      )}
      {!isDone && (
        <Button title="I've done this" subject={displayName} onPress={() => void markAsDone()} />
      )}
    </PatientTaskPanel>
  );
}

export const generalTaskLook: PatientTaskLook = {
  taskType: generalTaskType,
  SummaryItemComponent: GeneralTask,
  activity: { Icon: IconGeneralTask, label: 'Task' },
};
