import { styled, useTheme } from '@ql/frontend/theme';
import { Background, ScrollViewWithFade, Text, WhiteNavButton } from '@ql/frontend/widgets';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { JointDots, type Marking } from './dots';
import { LimbFigure } from './figures';
import type { Limb } from './joints';
import { describeLimb, Sentence } from './wording';

export const SideLetter = styled(Text, { position: 'absolute', fontSize: 40, lineHeight: 48 });

interface LimbSheetProps extends Marking {
  readonly limb: Limb;
  readonly onClose: () => void;
}

/** A closer view of one hand or foot. */
export function LimbSheet({ limb, onClose, ...marking }: LimbSheetProps) {
  const { layout, primitives } = useTheme();
  const { large } = primitives.spacing;
  const ofLimb = marking.marked.filter((joint) => joint.limb === limb);
  return (
    <Background>
      <SafeAreaView style={{ flex: 1, paddingHorizontal: layout.screenPadding }}>
        <ScrollViewWithFade
          contentContainerStyle={{
            // Not in the middle: the limb would move whenever the sentence grows.
            alignItems: 'center',
            gap: large,
            paddingTop: large,
          }}
        >
          <SideLetter style={{ top: large, [limb.side]: large }} maxFontSizeMultiplier={1}>
            {limb.side === 'left' ? 'L' : 'R'}
          </SideLetter>
          <View style={{ width: 260 }}>
            <LimbFigure {...limb} />
            <JointDots limb={limb} {...marking} />
          </View>
          <Sentence>{describeLimb(limb, ofLimb, marking.symptom)}</Sentence>
        </ScrollViewWithFade>
        <View style={{ paddingVertical: large }}>
          <WhiteNavButton title="Done" onPress={onClose} />
        </View>
      </SafeAreaView>
    </Background>
  );
}
