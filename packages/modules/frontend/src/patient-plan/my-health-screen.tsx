import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { availableChartsSelector } from '@ql/state/charts';
import { hasFailed } from '@ql/state/failures';
import { quietly } from '@ql/state/kit';
import { patientPlanActions, patientPlanSelector } from '@ql/state/patient-plan';
import { userIsOfflineOrThrottledSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect, useRef } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { IconMyHealth } from '../drawings';
import {
  EmptyScreenInformation,
  ScrollViewWithFade,
  ThemedRefreshControl,
  type ScrollView,
} from '../widgets';
import { isPatientPlanEmpty, PatientPlanView } from './plan-view';
import { RefreshFeedback, useCheckInView, usePullToCheck } from './refresh';
import { MyTools, tools } from './tools';

const availableToolsSelector = (state: RootState) =>
  tools.filter(({ isAvailable }) => isAvailable(state));

/** What the clinic has set, and what the patient may use. */
export function MyHealthScreen({ route }: ScreenProps<'User_MyDuradu'>) {
  const { expandCarePlan, refreshPatientPlan } = route.params ?? {};
  const dispatch = useDispatch();
  const check = useCallback(
    () => void dispatch(quietly(patientPlanActions.getFromPlatform.request())),
    [dispatch],
  );
  useEffect(() => {
    if (refreshPatientPlan) check();
  }, [refreshPatientPlan, check]);
  const scrollView = useRef<ScrollView>(null);
  useEffect(() => {
    // The patient may have left the screen further down, where nothing of the plan is seen.
    if (expandCarePlan) scrollView.current?.scrollTo({ y: 0, animated: false });
  }, [expandCarePlan]);
  useCheckInView(check);
  const { refreshing, pull, message } = usePullToCheck({
    isChecking: useSelector(({ patientPlan }: RootState) => patientPlan.isCheckingForPatientPlan),
    hasCheckFailed: useSelector(hasFailed(patientPlanActions.getFromPlatform)),
    canCheck: !useSelector(userIsOfflineOrThrottledSelector),
    check,
  });

  const { moduleFlags } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  const patientPlan = useSelector(patientPlanSelector);
  const availableTools = useSelector(availableToolsSelector, shallowEqual);
  const hasCharts = useSelector(availableChartsSelector).size > 0;
  const hasPlan = patientPlan && !isPatientPlanEmpty(patientPlan);
  const hasTools = availableTools.length > 0;
  return (
    <>
      <RefreshFeedback message={message} />
      <ScrollViewWithFade
        ref={scrollView}
        contentContainerStyle={{ flexGrow: 1 }}
        refreshControl={
          // In a build without plans nobody would answer.
          moduleFlags.patientPlan ? (
            <ThemedRefreshControl refreshing={refreshing} onRefresh={pull} />
          ) : undefined
        }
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
