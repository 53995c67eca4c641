import { Image, useWindowDimensions, View, type ImageProps } from 'react-native';

import { styled } from '../theme/styled';
import { BasicText, ContentHeader } from './content';
import { Text } from './text';

export const InformationCardHeader = styled(
  ContentHeader,
  { textAlign: 'center' },
  (_, { informationScreen, primitives }) => ({
    ...primitives.font.size.largest,
    color: informationScreen.headerColor,
  }),
);

export const InformationCardParagraph = styled(
  BasicText,
  { textAlign: 'center' },
  (_, { primitives }) => ({
    ...primitives.font.size.large,
    marginBottom: primitives.spacing.large,
  }),
);

export const InformationCardExampleText = styled(
  Text,
  {},
  (_, { informationScreen, primitives }) => ({
    ...primitives.font.weight.bold,
    color: informationScreen.headerColor,
  }),
);

export const InformationCardBodyContainer = styled(View, {}, (_, { primitives }) => ({
  padding: primitives.spacing.default,
}));

export const InformationCardIconContainer = styled(
  View,
  { minHeight: 150, flex: 1, alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ marginBottom: primitives.spacing.large }),
);

export const InformationCardIconBackground = styled(
  View,
  { width: 130, height: 130, borderRadius: 150, alignItems: 'center', justifyContent: 'center' },
  (_, { informationScreen }) => ({ backgroundColor: informationScreen.iconBackgroundColor }),
);

export function InformationCardHeadingImage(inputs: ImageProps) {
  const width = useWindowDimensions().width - 40;
  return <Image {...inputs} style={[{ width, height: 0.6 * width }, inputs.style]} />;
}
