import type { Picture } from '@ql/domain/questions';
import { View, type TextStyle } from 'react-native';

import { styled } from '../theme';
import { Overlapping, Text } from '../widgets';

interface Level {
  readonly Icon: Picture;
  readonly title: string;
  readonly word: string;
}

interface LeakIconInputs {
  readonly leak: Level;
  readonly urge: Level;
  readonly isWide: boolean;
  readonly showsLabels: boolean;
}

const Whole = styled(
  View,
  { alignItems: 'center' },
  ({ isWide }: { isWide: boolean }, { primitives: { spacing } }) => ({
    flexDirection: isWide ? 'row' : 'column',
    gap: isWide ? spacing.small : spacing.smallest,
  }),
);

const Title = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.small,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const Word = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.small,
  color: text.defaultColor,
}));

interface WordsInputs extends Pick<Level, 'title' | 'word'> {
  readonly textAlign: TextStyle['textAlign'];
}

// Three icons stand side by side: larger words would run into each other.
const line = { numberOfLines: 1, maxFontSizeMultiplier: 1.5 };

const Words = ({ title, word, textAlign }: WordsInputs) => (
  <View>
    <Title {...line} style={{ textAlign }}>
      {title}
    </Title>
    <Word {...line} style={{ textAlign }}>
      {word}
    </Word>
  </View>
);

const size = { width: 40, height: 40 };

/** A symptom at a glance: the leak in front of the urge, with their words around them or without. */
export const LeakIcon = ({ leak, urge, isWide, showsLabels }: LeakIconInputs) => (
  <Whole
    isWide={isWide}
    // A box that only lays out has no name.
    collapsable={false}
    role="img"
    accessibilityLabel={`${leak.title} ${leak.word}, ${urge.title} ${urge.word}`}
  >
    {showsLabels && <Words {...leak} textAlign={isWide ? 'right' : 'center'} />}
    <Overlapping behind={<urge.Icon {...size} />}>
      <leak.Icon {...size} />
    </Overlapping>
    {showsLabels && <Words {...urge} textAlign={isWide ? 'left' : 'center'} />}
  </Whole>
);
