import type { PatientPlan } from '@ql/domain/patient-plan';
import { availableChartsSelector } from '@ql/state/charts';
import { patientPlanActions, patientPlanSelector } from '@ql/state/patient-plan';
import { userIsOfflineOrThrottledSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { IconMyHealth } from '../drawings';
import type { Routes } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { EmptyScreenInformation, ScrollViewWithFade, ThemedRefreshControl } from '../widgets';
import { isPatientPlanEmpty, PatientPlanView } from './plan-view';
import { RefreshFeedback, useCheckInView, usePullToCheck } from './refresh';
import { MyTools, tools, type Tool } from './tools';

export const MyHealthScreenDefaultTitle = 'My health';

interface MyHealthScreenInputs {
  readonly patientPlan: PatientPlan | undefined;
  readonly availableTools: readonly Tool[];
  readonly hasCharts: boolean;
  readonly isChecking: boolean;
  readonly hasCheckFailed: boolean;
  readonly canCheck: boolean;
  /** Asks the platform whether the clinic has changed the plan. */
  readonly check: () => void;
  readonly request: Routes['User_MyDuradu'];
}

/** What the clinic has set, and what the patient may use. */
export function MyHealthScreen({
  patientPlan,
  availableTools,
  hasCharts,
  request,
  ...checking
}: MyHealthScreenInputs) {
  const { check } = checking;
  const { expandCarePlan, refreshPatientPlan } = request ?? {};
  useEffect(() => {
    if (refreshPatientPlan) check();
  }, [refreshPatientPlan, check]);
  useCheckInView(check);
  const { refreshing, pull, message } = usePullToCheck(checking);

  const hasPlan = patientPlan && !isPatientPlanEmpty(patientPlan);
  const hasTools = availableTools.length > 0;
  return (
    <>
      <RefreshFeedback message={message} />
      <ScrollViewWithFade
        contentContainerStyle={{ flexGrow: 1 }}
        refreshControl={<ThemedRefreshControl refreshing={refreshing} onRefresh={pull} />}
      >
        {!hasPlan && !hasTools && (
          <EmptyScreenInformation
            title="Nothing here yet...."
            message="Please check back if your clinic creates a patient plan or gives you access to more health tools."
            Icon={IconMyHealth}
          />
        )}
        {hasPlan && <PatientPlanView patientPlan={patientPlan} expandCarePlan={expandCarePlan} />}
        {hasTools && <MyTools available={availableTools} hasCharts={hasCharts} />}
      </ScrollViewWithFade>
    </>
  );
}

const availableToolsSelector = (state: RootState) =>
  tools.filter(({ isAvailable }) => isAvailable(state));

export function ConnectedMyHealthScreen({ route }: ScreenProps<'User_MyDuradu'>) {
  const dispatch = useDispatch();
  const check = useCallback(
    () => void dispatch(patientPlanActions.getFromPlatform.request()),
    [dispatch],
  );
  const { isCheckingForPatientPlan, hasCheckFailed } = useSelector(
    (state: RootState) => state.patientPlan,
  );
  return (
    <MyHealthScreen
      patientPlan={useSelector(patientPlanSelector)}
      availableTools={useSelector(availableToolsSelector, shallowEqual)}
      hasCharts={useSelector(availableChartsSelector).size > 0}
      isChecking={isCheckingForPatientPlan}
      hasCheckFailed={hasCheckFailed}
      canCheck={!useSelector(userIsOfflineOrThrottledSelector)}
      check={check}
      request={route.params}
    />
  );
}
