import { boundClock } from '@ql/core/container';
import { LocalDate, LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { formatTime } from '@ql/core/formatting';
import { assessmentType } from '@ql/domain/assessments';
import { isConfirmed } from '@ql/platform/dialogs';
import { assessmentActions, assessmentsSelector } from '@ql/state/assessments';
import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconReminders } from '../drawings';
import { routing, useDraft, type ScreenProps } from '../navigation';
import { longDate, MomentSelect } from '../questions';
import { styled } from '../theme';
import {
  AdjacentButtonContainer,
  ConfirmButton,
  CriticalButton,
  LeftSide,
  ModalSafeAreaSpacer,
  RightSide,
  Row,
  ScrollViewWithFade,
  Text,
  useRequest,
  useToday,
} from '../widgets';
import { Repetition } from './repetition';

/** This very minute counts, too. */
function nextQuarterHour(): LocalDateTime {
  const now = LocalDateTime.now(boundClock());
  return now.plusMinutes((60 - now.minute()) % 15);
}

function startLabel(start: LocalDateTime, today: LocalDate): string {
  const date = start.toLocalDate();
  const isTomorrow = date.equals(today.plusDays(1));
  const day = date.equals(today) ? 'today' : isTomorrow ? 'tomorrow' : longDate(date);
  return `starting ${day} at ${formatTime(start, 'HH:mm')}`;
}

const isSureToStop = () =>
  isConfirmed(
    'Are you sure you want to stop this schedule?',
    'Please ensure that your clinic does not require you to complete this questionnaire regularly before proceeding.',
    { title: 'Stop schedule', style: 'destructive' },
  );

const Page = styled(View, { flexGrow: 1 }, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.large,
  paddingTop: spacing.default,
  paddingHorizontal: layout.screenPadding,
}));

const Title = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
}));

const Body = styled(Text, {}, (_, { primitives }) => primitives.font.size.default);

const Times = styled(View, { flexGrow: 1 });

/** When the patient wants to be reminded of a questionnaire. */
export function ScheduleAssessmentScreen({
  navigation,
  route,
}: ScreenProps<'Assessments_Schedule'>) {
  const today = useToday();
  const schedule = useRequest(assessmentActions.schedule);
  const removeSchedule = useRequest(assessmentActions.removeSchedule);
  const { key } = route.params;
  const type = assessmentType(key);
  const current = useSelector(assessmentsSelector).next.get(key)?.schedule;
  const [start, setStart] = useState(() => current?.firstOccurrence.date ?? nextQuarterHour());
  useDraft(start);
  const { name, schedule: ScheduleOfType, frequency } = type;
  if (!ScheduleOfType || !frequency) {
    throw new IllegalStateError(
      `Cannot create or amend a schedule if there's no frequency for type: ${name}`,
    );
  }

  const save = async () => {
    const chosen = new ScheduleOfType(start.toLocalDate(), start.toLocalTime());
    if (await schedule(chosen)) routing(navigation).goBack();
  };
  const stop = async () => {
    if ((await isSureToStop()) && (await removeSchedule(type))) routing(navigation).goBack();
  };

  return (
    <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
      <Page>
        <Title role="heading">
          {`${current ? 'Amend your' : 'Set a'} ${name} Questionnaire schedule`}
        </Title>
        <Row>
          <IconReminders width={40} height={40} fill="black" />
          <View style={{ flex: 1 }}>
            <Body>
              You will receive a notification when it's time to complete your questionnaire.
            </Body>
            <Body>Notifications will end when you stop your schedule.</Body>
          </View>
        </Row>
        <Times>
          <MomentSelect
            mode="datetime"
            title={startLabel(start, today)}
            date={start}
            limits={() => [LocalDateTime.now(boundClock()), undefined]}
            onSelect={setStart}
          />
          <Body style={{ textAlign: 'center' }}>
            Repeating <Repetition frequency={frequency} date={start} isTimeKnown />
          </Body>
        </Times>
        <AdjacentButtonContainer>
          <LeftSide>
            <CriticalButton fullwidth title="Stop schedule" disabled={!current} onPress={stop} />
          </LeftSide>
          <RightSide>
            <ConfirmButton
              fullwidth
              title={current ? 'Amend schedule' : 'Set schedule'}
              onPress={save}
            />
          </RightSide>
        </AdjacentButtonContainer>
      </Page>
      <ModalSafeAreaSpacer />
    </ScrollViewWithFade>
  );
}
