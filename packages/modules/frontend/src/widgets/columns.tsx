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

const columnItem = (width: `${number}%`) =>
  styled(View, { width }, (_, { layout, primitives }) => ({
    paddingRight: layout.screenPadding,
    paddingBottom: primitives.spacing.default,
  }));

export const OneColumnItem = columnItem('100%');
export const TwoColumnItem = columnItem('50%');
