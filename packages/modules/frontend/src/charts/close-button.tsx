import { IconClose } from '../drawings';
import { styled } from '../theme';
import { Text, ThemedPressable } from '../widgets';

const Button = styled(
  ThemedPressable,
  { minHeight: 44, marginLeft: 'auto', flexDirection: 'row', alignItems: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.smaller }),
);

const Label = styled(Text, {}, (_, { primitives }) => primitives.font.size.default);

export const MyChartsCloseButton = ({ onPress }: { readonly onPress: () => void }) => (
  <Button
    accessibilityLabel="close"
    hitSlop={{ top: 20, right: 20, bottom: 20, left: 20 }}
    onPress={onPress}
  >
    <Label>close</Label>
    <IconClose width={20} height={20} fill="black" />
  </Button>
);
