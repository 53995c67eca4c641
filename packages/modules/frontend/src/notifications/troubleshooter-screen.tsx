import type { HTTPURL } from '@ql/core/errors';
import type { NotificationDiagnosticTestResult } from '@ql/domain/notifications';
import { appSupportInfoSelector } from '@ql/state/app-info';
import { notificationActions } from '@ql/state/notifications';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconCross, IconExclamation, IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  BasicText,
  ConfirmButton,
  ContentSubHeader,
  LiveRegion,
  PageContents,
  ScrollViewWithFade,
  ThemedActivityIndicator,
} from '../widgets';
import { AdviceMessage } from './advice-message';
import { testSteps, type TestStep } from './test-steps';

const marks = {
  Success: { Icon: IconTick, colour: 'success', spoken: 'passed', id: 'ok' },
  Failure: { Icon: IconCross, colour: 'error', spoken: 'failed', id: 'error' },
  Warning: { Icon: IconExclamation, colour: 'warning', spoken: 'warning', id: 'warning' },
} as const;

const StepBox = styled(View, {}, (_, { primitives }) => ({
  marginVertical: primitives.spacing.default,
}));

const StepHeading = styled(LiveRegion, { flexDirection: 'row', alignItems: 'center' });

const Circle = styled(View, {
  width: 40,
  height: 40,
  borderRadius: 20,
  alignItems: 'center',
  justifyContent: 'center',
});

const Title = styled(BasicText, { flex: 1 }, (_, { primitives }) => ({
  marginHorizontal: primitives.spacing.default,
  marginBottom: 0,
}));

interface StepProps {
  readonly step: TestStep;
  readonly test: NotificationDiagnosticTestResult;
  readonly supportURL: HTTPURL | undefined;
}

function Step({ step, test, supportURL }: StepProps) {
  const { colors } = useTheme().primitives;
  const { name, title, titleWhileRunning = title, advice, resultIn } = step;
  const result = resultIn(test);
  const mark = result && marks[result];
  const message = result && test.deviceIssuesStatus && advice[result];
  return (
    <StepBox testID={`test-step-${name}`}>
      <StepHeading text={mark && `${title}, ${mark.spoken}`} role="status">
        <Circle
          testID={`test-step-indicator-${name}`}
          style={mark && { backgroundColor: colors[mark.colour] }}
        >
          {mark ? (
            <mark.Icon width={24} height={24} fill="white" accessibilityLabel={mark.spoken} />
          ) : (
            <ThemedActivityIndicator size="large" />
          )}
        </Circle>
        <Title>{mark ? title : titleWhileRunning}</Title>
      </StepHeading>
      {mark && message && (
        <AdviceMessage
          advice={message}
          result={result}
          supportURL={supportURL}
          testID={`test-step-${mark.id}-${name}`}
        />
      )}
    </StepBox>
  );
}

/** Tells step by step why reminders may not arrive, and then what to do about it. */
export function NotificationTroubleshooterScreen() {
  const dispatch = useDispatch();
  const startTest = useCallback(
    () => void dispatch(notificationActions.startDiagnosticTest()),
    [dispatch],
  );
  useEffect(startTest, [startTest]);
  const test =
    useSelector(({ notification }: RootState) => notification.notificationDiagnosticTestResult) ??
    {};
  const supportURL = useSelector(appSupportInfoSelector)?.notificationSupportURL;
  const isComplete = !!test.deviceIssuesStatus;
  return (
    <ScrollViewWithFade>
      <PageContents>
        <ContentSubHeader role="heading">
          {isComplete
            ? 'Notifications troubleshooter complete'
            : 'Running notification troubleshooter...'}
        </ContentSubHeader>
        {testSteps.map((step) => (
          <Step key={step.name} step={step} test={test} supportURL={supportURL} />
        ))}
        {isComplete && (
          <ConfirmButton title="Re-run notification troubleshooter" onPress={startTest} />
        )}
      </PageContents>
    </ScrollViewWithFade>
  );
}
