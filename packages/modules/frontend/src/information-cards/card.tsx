import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { ConfirmButton, defaultDropShadow, NavButton, ScrollViewWithFade } from '../widgets';
import type { InformationCard } from './registry';

interface CardInputs {
  readonly card: InformationCard;
  readonly isLast: boolean;
  readonly onNext: () => void;
  readonly onClose: () => void;
}

const Frame = styled(View, { flex: 1 }, (_, { primitives: { spacing, corners, colors } }) => ({
  marginHorizontal: spacing.large,
  marginBottom: spacing.small,
  borderRadius: corners.larger,
  backgroundColor: colors.white,
  ...defaultDropShadow,
  shadowRadius: 4,
  shadowOffset: { width: 0, height: 4 },
}));

// Clipped itself, the frame would lose its shadow.
const Clipped = styled(View, { flex: 1, overflow: 'hidden' }, (_, { primitives }) => ({
  borderRadius: primitives.corners.larger,
}));

const ButtonArea = styled(View, {}, (_, { primitives: { spacing } }) => ({
  padding: spacing.large,
  paddingTop: 0,
}));

export function Card({ card, isLast, onNext, onClose }: CardInputs) {
  const { spacing } = useTheme().primitives;
  const Button = card.buttonType ?? (isLast ? NavButton : ConfirmButton);
  return (
    <Frame>
      <Clipped>
        <ScrollViewWithFade
          mode="Fade"
          contentContainerStyle={[
            !card.suppressContentPadding && { padding: spacing.large },
            { paddingBottom: spacing.largest },
          ]}
        >
          {card.body}
        </ScrollViewWithFade>
        {card.footer}
        <ButtonArea>
          <Button
            title={card.buttonLabel ?? (isLast ? 'Close' : 'Next')}
            onPress={isLast ? onClose : onNext}
          />
        </ButtonArea>
      </Clipped>
    </Frame>
  );
}
