import type { Goal } from '@ql/domain/goals';
import { goalsActions, goalsSelector } from '@ql/state/goals';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconGoals } from '../drawings';
import { routing } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { styled, useTheme } from '../theme';
import {
  AdjacentButtonContainer,
  BasicText,
  ConfirmButton,
  ExpandableContainer,
  LeftSide,
  RightSide,
  SectionHeader,
  SectionListWithFade,
  Text,
  WhiteNavButton,
} from '../widgets';
import { GoalPanel } from './goal-panel';
import { goalsHelpCardsId } from './help-cards';

export const GoalListScreenDefaultTitle = 'Goals';

const Header = styled(View, { flexGrow: 1 }, (_, { layout, primitives }) => ({
  gap: primitives.spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

const Heading = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { primitives }) => ({
    gap: primitives.spacing.default,
  }),
);

const HeadingText = styled(Text, { flex: 1 }, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const Paragraph = styled(BasicText, { textAlign: 'center' });

const introduction = [
  'Setting up goals is simple. Enter a quick summary and then add the tasks to help you get there.',
  'Once set up, you track your progress with each task on a day to day basis and if you need any help remembering you can also set up a reminder.',
  "For more information, including some examples and tips, tap 'Find out more'.",
];

interface GoalListScreenInputs extends Pick<ScreenProps<'Goals_List'>, 'navigation'> {
  readonly goals: readonly Goal[];
  readonly onFocus: () => void;
  readonly deleteGoal: (goal: Goal) => void;
}

/** The patient's goals. Without any, it leads from what they are for to the first one. */
export function GoalListScreen({ navigation, goals, onFocus, deleteGoal }: GoalListScreenInputs) {
  const { text } = useTheme();
  const [hasFoundOutMore, setFoundOutMore] = useState(false);
  useFocusEffect(onFocus);
  const sections = useMemo(() => {
    const active = { title: 'Active goals', data: goals.filter((goal) => !goal.whenCompleted) };
    const completed = {
      title: 'Completed goals',
      data: goals.filter((goal) => goal.whenCompleted),
    };
    return [active, completed].filter(({ data }) => data.length > 0);
  }, [goals]);

  const { push } = routing(navigation);
  const isEmpty = goals.length === 0;
  const HelpButton = isEmpty && !hasFoundOutMore ? ConfirmButton : WhiteNavButton;
  const AddButton = isEmpty && hasFoundOutMore ? ConfirmButton : WhiteNavButton;
  const findOutMore = () => {
    setFoundOutMore(true);
    push('Common_InformationCard', { informationCardConfigId: goalsHelpCardsId });
  };

  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={{ flexGrow: 1 }}
      ListHeaderComponentStyle={isEmpty && { flexGrow: 1 }}
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
      renderItem={({ item }) => <GoalPanel goal={item} onDelete={deleteGoal} />}
      ListHeaderComponent={
        <Header>
          <View style={{ flexGrow: isEmpty ? 1 : 0 }}>
            <ExpandableContainer
              disabled={isEmpty}
              headingContent={
                <Heading>
                  {isEmpty && <IconGoals width={60} height={60} fill={text.defaultColor} />}
                  <HeadingText style={!isEmpty && { textAlign: 'center' }}>
                    Keep track of your goals by recording your progress towards them.
                  </HeadingText>
                </Heading>
              }
              bodyContent={
                <View style={{ paddingTop: 15 }}>
                  {introduction.map((paragraph) => (
                    <Paragraph key={paragraph}>{paragraph}</Paragraph>
                  ))}
                  <HelpButton title="Find out more" onPress={findOutMore} />
                </View>
              }
            />
          </View>
          <AdjacentButtonContainer>
            <LeftSide>
              <WhiteNavButton
                fullwidth
                title="Reminders"
                onPress={() => push('Goals_ScheduleReminders')}
              />
            </LeftSide>
            <RightSide>
              <AddButton fullwidth title="Add goal" onPress={() => push('Goals_AddAmend')} />
            </RightSide>
          </AdjacentButtonContainer>
        </Header>
      }
      ListFooterComponent={<View style={{ height: 30 }} />}
    />
  );
}

export function ConnectedGoalListScreen({ navigation }: ScreenProps<'Goals_List'>) {
  const dispatch = useDispatch();
  const goals = useSelector(goalsSelector);
  return (
    <GoalListScreen
      navigation={navigation}
      goals={useMemo(() => [...goals.values()], [goals])}
      onFocus={useCallback(() => void dispatch(goalsActions.goalsListViewed()), [dispatch])}
      deleteGoal={(goal) => dispatch(goalsActions.deleteGoal.request(goal))}
    />
  );
}
