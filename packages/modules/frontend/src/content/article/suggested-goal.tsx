import { CONTENT_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { alert } from '@ql/platform/dialogs';
import { goalsSizeSelector, isGoalsAvailableSelector } from '@ql/state/goals';
import { useCallback, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconGoals } from '../../drawings';
import { getNavigationContainerRef, routing, useReturn } from '../../navigation';
import { styled, useTheme } from '../../theme';
import {
  Bold,
  defaultLayoutAnimation,
  liftedBox,
  StyledLinearGradient,
  Text,
  ThemedPressable,
  useLoaded,
} from '../../widgets';
import { locationOf } from './section';
import type { TagInputs } from './tag';

const Frame = styled(
  View,
  { alignItems: 'center', overflow: 'hidden' },
  (_, { primitives: { corners, spacing } }) => ({
    gap: spacing.default,
    paddingVertical: spacing.large,
    paddingHorizontal: spacing.default,
    borderRadius: corners.small,
  }),
);

const Box = styled(View, { maxWidth: '100%' }, (_, { library, primitives }) => ({
  borderRadius: library.article.actionPanel.buttonBorderRadius,
  backgroundColor: primitives.colors.white,
}));

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({
    gap: spacing.small,
    paddingVertical: spacing.small,
    paddingHorizontal: spacing.large,
  }),
);

const Line = styled(Text, { flexShrink: 1 }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

function Panel({ children }: { readonly children: ReactNode }) {
  const { startColor, endColor, ...direction } =
    useTheme().library.article.actionPanel.goalBackground;
  return (
    <Frame>
      <StyledLinearGradient colors={[startColor, endColor]} {...direction} />
      {children}
    </Frame>
  );
}

function Label({ children }: { readonly children: string }) {
  const { text, primitives } = useTheme();
  return (
    <Row>
      <IconGoals width={35} height={35} fill={text.defaultColor} />
      <Line style={primitives.font.weight.bold}>{children}</Line>
    </Row>
  );
}

const AddPanel = ({ onPress }: { readonly onPress: () => void }) => (
  <Panel>
    <Box style={liftedBox}>
      <ThemedPressable
        accessibilityHint="Opens the goal modal to allow the goal to be edited before adding"
        onPress={onPress}
      >
        <Label>Add this goal now</Label>
      </ThemedPressable>
    </Box>
  </Panel>
);

const AddedPanel = () => (
  <Panel>
    <Box>
      <Label>Goal added</Label>
    </Box>
    <Line style={{ textAlign: 'center' }}>
      To view goals and track progress go to:{'\n'}
      <Bold>My health &gt; Goals</Bold>
    </Line>
  </Panel>
);

/** A goal that a section suggests. The patient may change it before it is added. */
export function SuggestedGoal({ attributes }: Pick<TagInputs, 'attributes'>) {
  const isAvailable = useSelector(isGoalsAvailableSelector);
  const numberOfGoals = useSelector(goalsSizeSelector);
  const numberBefore = useRef(numberOfGoals);
  const [isAdded, setAdded] = useState(false);
  const leave = useReturn(() => {
    if (numberOfGoals <= numberBefore.current) return;
    defaultLayoutAnimation();
    setAdded(true);
  });
  const { value: goal } = useLoaded(
    useCallback(async () => {
      const content = getGlobalContainer().get(CONTENT_TYPES.ContentService);
      return content.getBehaviour(locationOf(attributes), 'suggestGoal');
    }, [attributes]),
  );

  if (!isAvailable) {
    const { sectionid, packageid } = attributes;
    const explain = () => {
      const problem = `Suggest Goal for section with id of: ${sectionid}, package with id of: ${packageid} was accessed by a user with goals unavailable.`;
      reportError(new IllegalStateError(problem));
      void alert('Goals are not available to you');
    };
    return <AddPanel onPress={explain} />;
  }
  if (!goal) return null;
  if (isAdded) return <AddedPanel />;
  const add = () => {
    leave();
    numberBefore.current = numberOfGoals;
    routing(getNavigationContainerRef()).push('Goals_AddAmend', {
      suggestedGoalTitle: goal.title,
      suggestedGoalTasks: goal.tasks?.map(({ title }) => title) ?? [],
    });
  };
  return <AddPanel onPress={add} />;
}
