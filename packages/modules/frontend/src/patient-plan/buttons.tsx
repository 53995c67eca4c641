import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';

const Row = styled(View, { flexDirection: 'row', flexWrap: 'wrap' }, (_, { primitives }) => ({
  gap: primitives.spacing.small,
}));

/** Buttons share a row, as long as their titles have room in it. */
export const TaskButtons = ({ children }: { readonly children: ReactNode }) => (
  <Row>
    {Children.map(children, (button) => (
      <View style={{ flexGrow: 1, maxWidth: '100%' }}>{button}</View>
    ))}
  </Row>
);
