import { assessmentsModuleName } from '@ql/application/assessments';
import { formatDate, getPrintableFrequency, StandardDateFormat } from '@ql/core/formatting';
import type {
  AssessmentOccurrence,
  AssessmentType,
  CompletedAssessment,
} from '@ql/domain/assessments';
import {
  assessmentActions,
  assessmentsSelector,
  completedAssessmentsOfTypeNewestFirstSelector,
} from '@ql/state/assessments';
import { availableChartSelector, type AvailableChart } from '@ql/state/charts';
import type { RootState } from '@ql/state/store';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SummaryChartComponent } from '../charts';
import { IconInfo, IconReminders, IconRemindersSet } from '../drawings';
import { routing } from '../navigation';
import { styled } from '../theme';
import {
  ActivityDate,
  historyButtonTappedEventAction,
  SummaryPanel,
  Text,
  ThemedPressable,
} from '../widgets';
import { assessmentChartCategory } from './chart';
import { Repetition } from './repetition';
import { AssessmentResultIcon } from './result-icon';

const RESULTS_SHOWN = 3;

const Description = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  paddingHorizontal: primitives.spacing.default,
}));

const About = styled(View, {}, (_, { primitives }) => ({ gap: primitives.spacing.default }));

const Recent = styled(
  View,
  { flexDirection: 'row', justifyContent: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.large, paddingHorizontal: spacing.default }),
);

const ChartBox = styled(View, { flex: 1, height: 100 });

const NoResults = styled(
  View,
  { flex: 1, minHeight: 80, justifyContent: 'center' },
  (_, { primitives: { colors, corners } }) => ({
    backgroundColor: colors.grey.lighter,
    borderRadius: corners.large,
  }),
);

const NoResultsText = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.small,
  color: primitives.colors.grey.darkest,
}));

const Results = styled(ThemedPressable, { flexShrink: 1, flexDirection: 'row' });

const Result = styled(View, { flexShrink: 1, minWidth: 60, paddingHorizontal: 4 });

const Divider = styled(
  View,
  { width: StyleSheet.hairlineWidth, height: 50, marginRight: 4, opacity: 0.2 },
  (_, { text }) => ({ backgroundColor: text.defaultColor }),
);

const NextDueTitle = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
}));

interface LatestResultsInputs {
  /** The latest first. */
  readonly completed: readonly CompletedAssessment[];
  readonly onPress: () => void;
}

/** The latest stands last, apart from the others. */
const LatestResults = ({ completed: [latest, ...earlier], onPress }: LatestResultsInputs) => (
  <Results
    borderless
    accessibilityHint="Opens your earlier questionnaires"
    testID="touchableViewHistoryTestId"
    onPress={onPress}
  >
    {earlier.toReversed().map(({ id, score, whenCompleted }) => (
      <Result key={id}>
        <AssessmentResultIcon
          score={score}
          iconSize="Compact"
          label={formatDate(whenCompleted, StandardDateFormat.RelativeToNow)}
        />
      </Result>
    ))}
    {earlier.length > 0 && <Divider />}
    {latest && (
      <Result>
        <AssessmentResultIcon score={latest.score} iconSize="Default" label="Latest" />
      </Result>
    )}
  </Results>
);

const AboutIcon = () => (
  <IconInfo width={20} height={20} fill="black" accessibilityLabel="About assessment" />
);

interface AssessmentSummaryItemInputs {
  readonly assessmentType: AssessmentType;
  /** The latest first. */
  readonly completed: readonly CompletedAssessment[];
  /** Stands in place of the single results. */
  readonly chart: AvailableChart | undefined;
  readonly next: AssessmentOccurrence | undefined;
  readonly onStart: () => void;
  readonly onSchedule: () => void;
  readonly onViewHistory: () => void;
}

/** One questionnaire: what it is for, how it went, and when it is due. */
export function AssessmentSummaryItem({
  assessmentType: { name, description, schedule },
  completed,
  chart,
  next,
  onStart,
  onSchedule,
  onViewHistory,
}: AssessmentSummaryItemInputs) {
  const isCompleted = completed.length > 0;
  const hasActivity = isCompleted || next !== undefined;
  return (
    <SummaryPanel
      title={name}
      CustomIconCollapsed={AboutIcon}
      CustomIconExpanded={AboutIcon}
      expandedContent={
        hasActivity && (
          <About>
            <Description>{description}</Description>
            {next && (
              <Description>
                You are scheduled to complete this assessment{' '}
                <Repetition frequency={next.schedule.frequency} date={next.date} />
              </Description>
            )}
          </About>
        )
      }
      bodyContent={
        hasActivity ? (
          <Recent>
            {chart && isCompleted && (
              <ChartBox>
                <SummaryChartComponent chart={chart} />
              </ChartBox>
            )}
            {chart && !isCompleted && (
              <NoResults>
                <NoResultsText>not yet completed</NoResultsText>
              </NoResults>
            )}
            {!chart && isCompleted && (
              <LatestResults completed={completed} onPress={onViewHistory} />
            )}
            {next && (
              <ThemedPressable borderless testID="touchableViewScheduleTestId" onPress={onSchedule}>
                <NextDueTitle>NEXT DUE</NextDueTitle>
                <ActivityDate
                  date={next.date}
                  label={getPrintableFrequency(next.schedule.frequency)}
                />
              </ThemedPressable>
            )}
          </Recent>
        ) : (
          <Description>{description}</Description>
        )
      }
      {...(schedule && {
        primaryButtonTitle: next ? 'Amend schedule' : 'Set schedule',
        primaryButtonIcon: next ? IconRemindersSet : IconReminders,
        primaryButtonOnPress: onSchedule,
      })}
      secondaryButtonTitle="Start"
      secondaryButtonOnPress={onStart}
    />
  );
}

interface ConnectedAssessmentSummaryItemInputs {
  readonly typeIdentifier: AssessmentType;
  readonly showsChart: boolean;
}

export function ConnectedAssessmentSummaryItem({
  typeIdentifier: type,
  showsChart,
}: ConnectedAssessmentSummaryItemInputs) {
  const dispatch = useDispatch();
  const { push } = routing(useNavigation());
  const { key } = type;
  const chart = useSelector((state: RootState) =>
    availableChartSelector(state, assessmentChartCategory, key),
  );
  const completed = useSelector((state: RootState) =>
    completedAssessmentsOfTypeNewestFirstSelector(state, type),
  );
  return (
    <AssessmentSummaryItem
      assessmentType={type}
      completed={completed.slice(0, RESULTS_SHOWN)}
      chart={showsChart ? chart : undefined}
      next={useSelector(assessmentsSelector).next.get(key)}
      onStart={() => dispatch(assessmentActions.start.request({ assessmentType: type }))}
      onSchedule={() => push('Assessments_Schedule', { key })}
      onViewHistory={() => {
        const module = assessmentsModuleName;
        dispatch(historyButtonTappedEventAction({ module, source: 'recent-activity', type: key }));
        push('Assessments_ViewHistory');
      }}
    />
  );
}
