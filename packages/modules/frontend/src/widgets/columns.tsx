import { device } from '@ql/platform/device';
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

export const TwoColumnItem = styled(View, {}, (_, { layout, primitives }) => ({
  // Large words need the whole width.
  width: device.fontScale() > 1.2 ? '100%' : '50%',
  paddingRight: layout.screenPadding,
  paddingBottom: primitives.spacing.default,
}));
