import { View } from 'react-native';

import { styled } from '../theme';
import { Text } from '../widgets';

const Box = styled(View, {}, (_, { layout, programmes, primitives: { spacing } }) => ({
  gap: spacing.small,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
  backgroundColor: programmes.secondaryColoring,
}));

const Heading = styled(Text, { textAlign: 'center' }, (_, { text, primitives: { font } }) => ({
  ...font.size.default,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const Explanation = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

/** Why a part is closed, and for how long. */
export function BlockedNote({ wait }: { readonly wait: string | undefined }) {
  if (!wait) {
    return (
      <Box>
        <Heading>Available once you've completed previous parts of the programme</Heading>
      </Box>
    );
  }
  return (
    <Box>
      <Heading>{wait === '1 day' ? 'Available tomorrow' : `Available in ${wait}`}</Heading>
      <Explanation>
        Please spend this time allowing yourself to fully absorb the information presented in the
        previous section and to complete any activities that you may have been asked to do.
      </Explanation>
    </Box>
  );
}
