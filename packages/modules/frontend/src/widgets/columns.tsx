import { View } from 'react-native';

import { styled } from '../theme/styled';

/** A grid that has the screen's margin at both sides and between its columns. */
export const ColumnLayout = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap' },
  (_, { layout, primitives }) => ({
    marginTop: primitives.spacing.default,
    marginLeft: layout.screenPadding,
  }),
);

export const TwoColumnItem = styled(View, { width: '50%' }, (_, { layout, primitives }) => ({
  paddingRight: layout.screenPadding,
  paddingBottom: primitives.spacing.default,
}));
