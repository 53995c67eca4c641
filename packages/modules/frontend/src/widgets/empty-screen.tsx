import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { CentredText, CentredTitle } from './content';

interface EmptyScreenInformationInputs {
  readonly title: string;
  readonly message: ReactNode;
  readonly Icon: IconType;
}

const Block = styled(View, { flexGrow: 1 }, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.larger,
}));

const Middle = styled(View, { flexGrow: 1, alignItems: 'center', justifyContent: 'center' });

const Circle = styled(
  View,
  { width: 140, height: 140, borderRadius: 70, alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ backgroundColor: primitives.colors.white }),
);

/** What will stand here, drawn large and pale. */
export const EmptyPicture = ({ Icon }: { readonly Icon: IconType }) => (
  <Circle>
    <Icon width={80} height={80} fill={useTheme().primitives.colors.grey.base} />
  </Circle>
);

/** Fills a screen that has nothing to show yet. */
export function EmptyScreenInformation({ title, message, Icon }: EmptyScreenInformationInputs) {
  return (
    <Block>
      <CentredTitle role="heading">{title}</CentredTitle>
      <CentredText>{message}</CentredText>
      <Middle>
        <EmptyPicture Icon={Icon} />
      </Middle>
    </Block>
  );
}
