import { View } from 'react-native';

import { styled } from '../theme/styled';
import type { IconType } from './buttons';
import { CentredText } from './content';
import { EmptyPicture } from './empty-screen';

const Middle = styled(
  View,
  { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  (_, { layout, primitives }) => ({
    gap: primitives.spacing.large,
    padding: layout.screenPadding,
  }),
);

interface NoItemsTextInputs {
  readonly Icon?: IconType;
  readonly children: string;
}

/** Stands in the middle of a list that has nothing to show. */
export const NoItemsText = ({ Icon, children }: NoItemsTextInputs) => (
  <Middle>
    {Icon && <EmptyPicture Icon={Icon} />}
    <CentredText>{children}</CentredText>
  </Middle>
);
