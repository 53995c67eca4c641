import { Children } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../../theme';
import { Text } from '../../widgets';
import { Lines } from './line';
import type { TagInputs } from './tag';

const List = styled(View, {}, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
}));

const Row = styled(View, { flexDirection: 'row' }, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
}));

const Item = styled(View, { flex: 1 }, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
}));

const list = (markOf: (place: number) => string) =>
  function MarkedList({ attributes: { start }, children }: TagInputs) {
    const { color, listItemFontSize } = useTheme().library.article;
    const look = [listItemFontSize, { color }];
    const first = Number(start) || 1;
    return (
      <List role="list">
        {Children.map(children, (child, place) => (
          <Row role="listitem">
            <Text style={look}>{markOf(first + place)}</Text>
            <Item>
              <Lines style={look}>{child}</Lines>
            </Item>
          </Row>
        ))}
      </List>
    );
  };

export const BulletedList = list(() => '•');
export const NumberedList = list((place) => `${place}.`);
