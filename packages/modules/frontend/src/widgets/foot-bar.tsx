import { StyleSheet, View } from 'react-native';

import { styled } from '../theme/styled';

/** Below a page that scrolls: holds the one thing to do with it. */
export const FootBar = styled(View, {}, (_, { primitives: { colors, spacing } }) => ({
  padding: spacing.default,
  borderTopWidth: StyleSheet.hairlineWidth,
  borderTopColor: colors.grey.dark,
  backgroundColor: colors.grey.lightest,
}));
