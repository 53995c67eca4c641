import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { Text, ThemedButton, WhiteNavButton } from '../widgets';

const Welcome = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingTop: spacing.default,
}));

const Lead = styled(Text, { textAlign: 'center' }, (_, { text, primitives: { font } }) => ({
  ...font.size.larger,
  color: text.invertedDefaultColor,
}));

interface IntroductionInputs {
  readonly onAbout: () => void;
  readonly onDismiss: () => void;
}

/** For who has never started a course. */
export function ProgrammesIntroduction({ onAbout, onDismiss }: IntroductionInputs) {
  const { text, primitives } = useTheme();
  const { small } = primitives.font.size;
  return (
    <Welcome>
      <Lead maxFontSizeMultiplier={1.5}>
        Clinician designed programmes tailored to your condition.
      </Lead>
      <WhiteNavButton title="Learn about programmes" onPress={onAbout} />
      <ThemedButton
        title="OK, I've got it!"
        style={{ backgroundColor: 'transparent' }}
        textStyle={{ ...small, color: text.invertedDefaultColor }}
        onPress={onDismiss}
      />
    </Welcome>
  );
}
