import { View } from 'react-native';

import { styled } from '../theme';
import { Bold, CentredText } from '../widgets';

const Box = styled(View, {}, (_, { layout, programmes, primitives: { spacing } }) => ({
  gap: spacing.small,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
  backgroundColor: programmes.secondaryColoring,
}));

function whenAvailable(wait: string | undefined): string {
  if (!wait) return "Available once you've completed previous parts of the programme";
  return wait === '1 day' ? 'Available tomorrow' : `Available in ${wait}`;
}

/** Why a part is closed, and for how long. */
export const BlockedNote = ({ wait }: { readonly wait: string | undefined }) => (
  <Box>
    <CentredText>
      <Bold>{whenAvailable(wait)}</Bold>
    </CentredText>
    {wait && (
      <CentredText>
        Please spend this time allowing yourself to fully absorb the information presented in the
        previous section and to complete any activities that you may have been asked to do.
      </CentredText>
    )}
  </Box>
);
