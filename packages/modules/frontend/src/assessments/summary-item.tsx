import { assessmentsModuleName } from '@ql/application/assessments';
import { getPrintableFrequency } from '@ql/core/formatting';
import type { AssessmentType } from '@ql/domain/assessments';
import {
  assessmentActions,
  assessmentsSelector,
  completedAssessmentsOfTypeSelector,
} from '@ql/state/assessments';
import { availableChartSelector } from '@ql/state/charts';
import type { RootState } from '@ql/state/store';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SummaryChartComponent } from '../charts';
import { IconInfo, IconReminders, IconRemindersSet } from '../drawings';
import { routing } from '../navigation';
import { styled } from '../theme';
import {
  ActivityDate,
  CentredNote,
  PanelText,
  RecentRecords,
  SummaryPanel,
  Text,
  ThemedPressable,
} from '../widgets';
import { assessmentChartCategory } from './chart';
import { Repetition } from './repetition';
import { AssessmentResultIcon } from './result-icon';

const About = styled(View, {}, (_, { primitives }) => ({ gap: primitives.spacing.default }));

const Recent = styled(
  View,
  {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'flex-start',
  },
  (_, { primitives: { spacing } }) => ({ gap: spacing.large, paddingHorizontal: spacing.default }),
);

/** What is due next goes below where a small phone has large text. */
const besideNext = { flex: 1, minWidth: 160 };

const ChartBox = styled(View, { ...besideNext, height: 100 });

const NoResults = styled(
  View,
  { ...besideNext, minHeight: 80, justifyContent: 'center' },
  (_, { primitives: { colors, corners } }) => ({
    backgroundColor: colors.grey.lighter,
    borderRadius: corners.large,
  }),
);

const NextDueTitle = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
}));

const AboutIcon = () => (
  <IconInfo width={20} height={20} fill="black" accessibilityLabel="About assessment" />
);

interface AssessmentSummaryItemInputs {
  readonly type: AssessmentType;
  /** In place of the single results. */
  readonly showsChart: boolean;
}

/** One questionnaire: what it is for, how it went, and when it is due. */
export function AssessmentSummaryItem({ type, showsChart }: AssessmentSummaryItemInputs) {
  const { key, name, description, schedule } = type;
  const dispatch = useDispatch();
  const { push } = routing(useNavigation());
  const available = useSelector((state: RootState) =>
    availableChartSelector(state, assessmentChartCategory, key),
  );
  const chart = showsChart ? available : undefined;
  const completed = useSelector((state: RootState) =>
    completedAssessmentsOfTypeSelector(state, type),
  );
  const next = useSelector(assessmentsSelector).next.get(key);
  const isCompleted = completed.length > 0;
  const hasActivity = isCompleted || next !== undefined;

  const openSchedule = () => push('Assessments_Schedule', { key });

  return (
    <SummaryPanel
      title={name}
      CustomIconCollapsed={AboutIcon}
      CustomIconExpanded={AboutIcon}
      expandedContent={
        hasActivity && (
          <About>
            <PanelText>{description}</PanelText>
            {next && (
              <PanelText>
                You are scheduled to complete this assessment{' '}
                <Repetition frequency={next.schedule.frequency} date={next.date} />
              </PanelText>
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
                <CentredNote>not yet completed</CentredNote>
              </NoResults>
            )}
            {!chart && isCompleted && (
              <RecentRecords
                items={completed}
                whenOf={({ whenCompleted }) => whenCompleted}
                iconOf={({ score }, look) => <AssessmentResultIcon score={score} {...look} />}
                module={assessmentsModuleName}
                type={key}
                openHistory={() => push('Assessments_ViewHistory')}
              />
            )}
            {next && (
              <ThemedPressable
                borderless
                testID="touchableViewScheduleTestId"
                onPress={openSchedule}
              >
                <NextDueTitle>NEXT DUE</NextDueTitle>
                <ActivityDate
                  date={next.date}
                  label={getPrintableFrequency(next.schedule.frequency)}
                />
              </ThemedPressable>
            )}
          </Recent>
        ) : (
          <PanelText>{description}</PanelText>
        )
      }
      {...(schedule && {
        primaryButtonTitle: next ? 'Amend schedule' : 'Set schedule',
        primaryButtonIcon: next ? IconRemindersSet : IconReminders,
        primaryButtonOnPress: openSchedule,
      })}
      secondaryButtonTitle="Start"
      secondaryButtonOnPress={() =>
        dispatch(assessmentActions.start.request({ assessmentType: type }))
      }
    />
  );
}
