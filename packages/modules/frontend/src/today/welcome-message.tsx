import { IllegalStateError } from '@ql/core/errors';
import { userSelector } from '@ql/state/user';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { styled, useTheme } from '../theme';
import { Text, useClock } from '../widgets';
import { scaledFont, useTodayScale } from './scale';
import { currentTodayCardsSelector } from './slice';
import { createTaskSummary, createTimeDependantGreeting } from './summary';

const Container = styled(View, { justifyContent: 'center' });

/** Greets the patient and says what is waiting. */
export function WelcomeMessage() {
  const user = useSelector(userSelector);
  const cards = useSelector(currentTodayCardsSelector);
  const { today, text, primitives } = useTheme();
  const { font, spacing } = primitives;
  const scale = useTodayScale();
  const clock = useClock();
  if (!user) throw new IllegalStateError('User should not be null');
  return (
    <Container
      style={{
        minHeight: 140 * scale,
        paddingVertical: spacing.large * scale,
        paddingRight: spacing.default * scale,
        paddingLeft: spacing.larger * scale,
        gap: spacing.smaller * scale,
      }}
    >
      <Text
        role="heading"
        style={[
          { color: today.greetingTextColor },
          font.weight.bold,
          scaledFont(font.size.larger, scale),
        ]}
      >
        {createTimeDependantGreeting(clock, user.preferredName)}
      </Text>
      <Text style={[{ color: text.defaultColor }, scaledFont(font.size.large, scale)]}>
        {createTaskSummary(clock, cards)}
      </Text>
    </Container>
  );
}
