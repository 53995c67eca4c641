/*
 * Lets a patient set, amend or stop the weekly reminders of one task. The screen finds the task by
 * the id in the route and hands it to a form, which turns the stored schedules into editable
 * panels, one for a time and its days. Edits stay in the form's own state until a button sends the
 * full list through one request, and the form closes if that succeeds. Wording and the suggested
 * frequency come from the look registered for the task's type, which must have a `schedule` part.
 */
import { throwIfUndefined } from '@ql/core/errors';
import type { PatientTask } from '@ql/domain/patient-plan';
import { isConfirmed } from '@ql/platform/dialogs';
import {
  patientPlanTaskSelector,
  schedulesOfTaskSelector,
  tasksActions,
  type WeeklyTimeSchedule,
} from '@ql/state/patient-plan';
import type { RootState } from '@ql/state/store';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconRemindersSet, IconWarning } from '../drawings';
import { routing, useDraft, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  BasicText,
  BoldText,
  ConfirmButton,
  CriticalButton,
  Gone,
  ModalSafeAreaSpacer,
  Row,
  ScrollViewWithFade,
  SheetAfterLoss,
  useRecord,
  useRequest,
  WhiteNavButton,
} from '../widgets';
import { TaskButtons } from './buttons';
import { patientTaskLook } from './registry';
import { TimePanel } from './time-panel';
import {
  areSameTimes,
  isComplete,
  isSupportedFrequency,
  weeklyTimesOf,
  type EditedTime,
} from './weekly-times';

const Page = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.large,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
}));

const UnsupportedFrequency = () => (
  <Page>
    <Row>
      <IconWarning width={40} height={40} />
      <View style={{ flex: 1 }}>
        <BoldText>Please update your app before setting this schedule.</BoldText>
        <BasicText>
          Your clinician has asked you to set a schedule that your version of your app is too old to
          support.
        </BasicText>
      </View>
    </Row>
  </Page>
);

const mayStop = () =>
  isConfirmed(
    'Are you sure you want to stop this schedule?',
    'You can set up another one later if needed.',
    { title: 'Stop schedule', style: 'destructive' },
  );

/**
 * The key stays with a panel while its time and days change, so React keeps the same `TimePanel`
 * mounted.
 */
interface Panel extends EditedTime {
  readonly key: number;
}

type Inputs = ScreenProps<'Tasks_ScheduleRepeatablePatientTask'>;

interface ScheduleFormInputs extends Pick<Inputs, 'navigation'> {
  readonly patientTask: PatientTask;
}

function ScheduleForm({ navigation, patientTask }: ScheduleFormInputs) {
  const setSchedules = useRequest(tasksActions.setPatientTaskNotificationSchedules);
  const schedules = useSelector((state: RootState) =>
    schedulesOfTaskSelector(state, patientTask.id),
  );
  const look = throwIfUndefined(
    patientTaskLook(patientTask.task.type)?.schedule,
    'Schedule front end configuration must be provided',
  );
  const { text } = useTheme();
  const hasSchedule = schedules.length > 0;
  // Computed once, on the first render: this is what later edits are measured against, so it must
  // not follow the store.
  const [initial] = useState(() => weeklyTimesOf(schedules));
  // Without a schedule the form begins with one empty panel, while `initial` stays an empty list.
  // Keys start as the places 0, 1, 2 and so on.
  const [panels, setPanels] = useState<readonly Panel[]>(() =>
    (hasSchedule ? initial : [{ days: [] }]).map((time, key) => ({ ...time, key })),
  );
  useDraft(panels);
  // Held in state so that the title stays as it was on opening, even when a save changes
  // `hasSchedule` while the screen is still shown.
  const [title] = useState(
    hasSchedule ? look.amendScheduleScreenTitle : look.setScheduleScreenTitle,
  );
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const { suggestedFrequency } = patientTask;
  // Stands below the hooks because React needs the same hooks to run on each render, whichever
  // branch is returned.
  if (suggestedFrequency && !isSupportedFrequency(suggestedFrequency)) {
    return <UnsupportedFrequency />;
  }

  // Finds the panel by identity, so it has to be given an object from the current `panels`. The
  // key is put back because an `EditedTime` doesn't promise one.
  const replace = (panel: Panel, edited: EditedTime) =>
    setPanels(panels.map((other) => (other === panel ? { ...edited, key: panel.key } : other)));
  // Setting, amending and stopping all end here. When the request gives a falsy result the screen
  // stays open with the edits still in place.
  const finish = async (weeklyTimeSchedules: readonly WeeklyTimeSchedule[]) => {
    if (await setSchedules({ patientTask, weeklyTimeSchedules })) routing(navigation).goBack();
  };
  // Stopping is saving an empty list, once the patient has confirmed it.
  const stop = async () => {
    if (await mayStop()) await finish([]);
  };
  const complete = panels.filter(isComplete);
  // Saving needs a time and at least one day in each panel, and a difference from what was stored.
  // With 2 panels of which 1 lacks a time, `complete` has 1 entry and the button stays disabled.
  // Keys play no part in the comparison.
  const canSave = complete.length === panels.length && !areSameTimes(panels, initial);
  // One above the highest key, not the number of panels: after key 1 is removed from 0, 1, 2, the
  // next is 3, whereas the count would give 2 again. `panels` can't be empty here, since removal
  // is offered only when there is more than one.
  const nextKey = Math.max(...panels.map(({ key }) => key)) + 1;
  // A panel without a time opens its time choice by itself unless it comes first, so "Add another
  // time" leads straight there, while a new form waits for a tap.
  return (
    <ScrollViewWithFade>
      <Page>
        <Row>
          <IconRemindersSet width={40} height={40} fill={text.defaultColor} />
          <BasicText style={{ flex: 1 }}>{look.scheduleInformation}</BasicText>
        </Row>
        <look.SuggestedFrequencyComponent patientTask={patientTask} />
        {panels.map((panel, place) => (
          <TimePanel
            key={panel.key}
            edited={panel}
            startsOpen={place > 0 && !panel.time}
            onChange={(edited) => replace(panel, edited)}
            onRemove={
              panels.length > 1
                ? () => setPanels(panels.filter((other) => other !== panel))
                : undefined
            }
          />
        ))}
        <WhiteNavButton
          title="Add another time"
          onPress={() => setPanels([...panels, { key: nextKey, days: [] }])}
        />
        <TaskButtons>
          <CriticalButton
            fullwidth
            title="Stop schedule"
            disabled={!hasSchedule}
            onPress={() => void stop()}
          />
          <ConfirmButton
            fullwidth
            title={hasSchedule ? 'Amend schedule' : 'Set schedule'}
            disabled={!canSave}
            onPress={() => void finish(complete)}
          />
        </TaskButtons>
        <SheetAfterLoss keys={panels.map(({ key }) => String(key))} />
      </Page>
      <ModalSafeAreaSpacer />
    </ScrollViewWithFade>
  );
}

/** When the patient wants to be reminded of a task. */
export function ScheduleRepeatablePatientTaskScreen({ navigation, route }: Inputs) {
  const { patientTaskId: id } = route.params;
  const patientTask = useRecord(
    (state) => patientPlanTaskSelector(state, id),
    `No patient task was found for patientTaskId: ${id}`,
  );
  if (!patientTask) {
    return <Gone Icon={IconRemindersSet}>This task is no longer in your plan</Gone>;
  }
  // The form is a component of its own so that its initial state is taken from a task that is
  // known to exist.
  return <ScheduleForm navigation={navigation} patientTask={patientTask} />;
}
