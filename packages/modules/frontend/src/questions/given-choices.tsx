import type { Choice } from '@ql/domain/questions';
import { useState } from 'react';
import { View } from 'react-native';

import { IconArrowDown, IconArrowUp } from '../drawings';
import { styled, useTheme } from '../theme';
import { defaultLayoutAnimation, ThemedPressable, ThemedStyledText } from '../widgets';
import { NoAnswer } from './no-answer';

/** The whole box around the answer can be pressed. */
const Area = styled(
  ThemedPressable,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { primitives: { corners, spacing } }) => ({
    gap: spacing.default,
    padding: spacing.default,
    margin: -spacing.default,
    borderRadius: corners.large,
  }),
);

const Rows = styled(View, { flex: 1 }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
}));

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.default }),
);

function GivenChoice({ choice, isGiven }: { readonly choice: Choice; readonly isGiven: boolean }) {
  const { text, primitives } = useTheme();
  const { label, Icon } = choice;
  const { weight, size } = primitives.font;
  return (
    <Row>
      {Icon && (
        <View style={{ opacity: isGiven ? 1 : 0.3 }}>
          <Icon width={40} height={40} />
        </View>
      )}
      <ThemedStyledText
        style={[
          size.default,
          isGiven ? weight.bold : [weight.regular, { opacity: 0.7 }],
          { flexShrink: 1, color: text.defaultColor, textAlign: Icon ? 'left' : 'center' },
        ]}
      >
        {label}
      </ThemedStyledText>
    </Row>
  );
}

interface GivenChoicesInputs {
  readonly choices: readonly Choice[];
  /** Nothing when the question was not answered. */
  readonly given: readonly unknown[] | undefined;
}

/** What was chosen, and on demand also what was not. */
export function GivenChoices({ choices, given }: GivenChoicesInputs) {
  const { defaultColor } = useTheme().text;
  const [isExpanded, setExpanded] = useState(false);
  const isGiven = ({ value }: Choice) => !!given?.includes(value);
  const areAllGiven = choices.every(isGiven);
  const Arrow = isExpanded ? IconArrowUp : IconArrowDown;
  return (
    <Area
      disabled={areAllGiven}
      aria-expanded={isExpanded}
      accessibilityHint="Shows all possible answers"
      onPress={() => {
        defaultLayoutAnimation();
        setExpanded(!isExpanded);
      }}
    >
      <Rows>
        {choices.map(
          (choice, place) =>
            (isExpanded || isGiven(choice)) && (
              <GivenChoice key={place} choice={choice} isGiven={isGiven(choice)} />
            ),
        )}
        {!isExpanded && !given && <NoAnswer />}
        {!isExpanded && given?.length === 0 && <NoAnswer text="No options selected" />}
      </Rows>
      {!areAllGiven && <Arrow width={20} height={20} fill={defaultColor} testID="expand-button" />}
    </Area>
  );
}
