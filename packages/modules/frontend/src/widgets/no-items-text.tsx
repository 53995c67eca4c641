import { View } from 'react-native';

import { styled } from '../theme/styled';
import { Text } from './text';

const Middle = styled(View, { flexGrow: 1, justifyContent: 'center' }, (_, { layout }) => ({
  padding: layout.screenPadding,
}));

const Message = styled(Text, { textAlign: 'center' }, (_, { text }) => ({
  color: text.defaultColor,
}));

/** Stands in the middle of a list that has nothing to show. */
export const NoItemsText = ({ children }: { readonly children: string }) => (
  <Middle>
    <Message>{children}</Message>
  </Middle>
);
