import { goalsActions, goalsSelector } from '@ql/state/goals';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconGoals } from '../drawings';
import { useHelp } from '../information-cards/use-help';
import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  AdjacentButtonContainer,
  ConfirmButton,
  Introduction,
  LeftSide,
  RightSide,
  SectionListWithFade,
  SectionTitle,
  WhiteNavButton,
} from '../widgets';
import { GoalPanel } from './goal-panel';
import { goalsHelpId } from './help';

const Buttons = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingBottom: primitives.spacing.default,
}));

const introduction = [
  'Setting up goals is simple. Enter a quick summary and then add the tasks to help you get there.',
  'Once set up, you track your progress with each task on a day to day basis and if you need any help remembering you can also set up a reminder.',
  "For more information, including some examples and tips, tap 'Find out more'.",
];

/** The patient's goals. Without any, it leads from what they are for to the first one. */
export function GoalListScreen({ navigation }: ScreenProps<'Goals_List'>) {
  const dispatch = useDispatch();
  const [hasFoundOutMore, findOutMore] = useHelp(goalsHelpId);
  useFocusEffect(useCallback(() => void dispatch(goalsActions.goalsListViewed()), [dispatch]));
  const goals = useSelector(goalsSelector);
  const sections = useMemo(() => {
    const all = [...goals.values()];
    const active = { title: 'Active goals', data: all.filter((goal) => !goal.whenCompleted) };
    const completed = { title: 'Completed goals', data: all.filter((goal) => goal.whenCompleted) };
    return [active, completed].filter(({ data }) => data.length > 0);
  }, [goals]);

  const { push } = routing(navigation);
  const isEmpty = goals.size === 0;
  const HelpButton = isEmpty && !hasFoundOutMore ? ConfirmButton : WhiteNavButton;
  const AddButton = isEmpty && hasFoundOutMore ? ConfirmButton : WhiteNavButton;

  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={{ flexGrow: 1 }}
      ListHeaderComponentStyle={isEmpty && { flexGrow: 1 }}
      renderSectionHeader={({ section }) => <SectionTitle>{section.title}</SectionTitle>}
      renderItem={({ item }) => (
        <GoalPanel
          goal={item}
          onDelete={(goal) => dispatch(goalsActions.deleteGoal.request(goal))}
        />
      )}
      ListHeaderComponent={
        <>
          <Introduction
            heading="Keep track of your goals by recording your progress towards them."
            paragraphs={introduction}
            Icon={isEmpty ? IconGoals : undefined}
            disabled={isEmpty}
          >
            <HelpButton title="Find out more" onPress={findOutMore} />
          </Introduction>
          <Buttons>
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
          </Buttons>
        </>
      }
      ListFooterComponent={<View style={{ height: 30 }} />}
    />
  );
}
