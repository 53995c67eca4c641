import { device } from '@ql/platform/device';
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';

import { styled, useTheme } from '../theme';
import { Text, ThemedActivityIndicator, ThemedPressable } from '../widgets';

const IMAGE_FULL_HEIGHT = 100;

const Square = styled(
  View,
  {
    width: IMAGE_FULL_HEIGHT,
    height: IMAGE_FULL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  (_, { primitives }) => ({ backgroundColor: primitives.colors.grey.lighter }),
);

const Footer = styled(View, { minHeight: 20, justifyContent: 'center' }, (_, { library }) => ({
  backgroundColor: library.articleCountBackgroundColor,
}));

const FooterText = styled(Text, { textAlign: 'center' }, (_, { library, primitives }) => ({
  ...primitives.font.size.small,
  color: library.articleCountTextColor,
}));

interface SummaryItemImageProps {
  readonly imageUrl?: string | undefined;
  readonly footerText?: string | undefined;
  readonly isLoading?: boolean;
}

export function SummaryItemImage({ imageUrl, footerText, isLoading }: SummaryItemImageProps) {
  if (isLoading || !imageUrl) return <Square>{isLoading && <ThemedActivityIndicator />}</Square>;
  const height = footerText ? 80 : IMAGE_FULL_HEIGHT;
  return (
    <View style={{ width: IMAGE_FULL_HEIGHT }}>
      <Image alt="" source={{ uri: imageUrl }} style={{ width: IMAGE_FULL_HEIGHT, height }} />
      {footerText && (
        <Footer>
          <FooterText>{footerText}</FooterText>
        </Footer>
      )}
    </View>
  );
}

export const TileContainer = styled(
  View,
  { overflow: 'hidden', borderBottomWidth: 1 },
  (_, { primitives }) => ({
    minHeight: IMAGE_FULL_HEIGHT + 2 * primitives.spacing.larger,
    backgroundColor: primitives.colors.white,
    borderColor: primitives.colors.grey.light,
  }),
);

/** The picture comes above large words, which have no room beside it. */
const Row = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap-reverse', alignItems: 'flex-end' },
  (_, { primitives }) => ({ padding: primitives.spacing.larger, rowGap: primitives.spacing.small }),
);

const Words = styled(View, { flexGrow: 1, maxWidth: '100%' }, (_, { primitives }) => ({
  flexBasis: 100 * device.fontScale(),
  paddingRight: primitives.spacing.default,
}));

const Corner = styled(View, { position: 'absolute' }, (_, { primitives }) => ({
  top: primitives.spacing.large,
  right: primitives.spacing.large,
}));

interface SummaryTileProps {
  readonly packageName?: string | undefined;
  readonly title?: string | undefined;
  readonly text?: string | undefined;
  readonly userInteractionLabel?: string | undefined;
  /** For what can't be read now. */
  readonly isGrey?: boolean;
  /** Beside the words. */
  readonly children: ReactNode;
  readonly bookmarkButton?: ReactNode;
  readonly onPress?: () => void;
}

export function SummaryTile({
  packageName,
  title,
  text,
  userInteractionLabel,
  isGrey = false,
  children,
  bookmarkButton,
  onPress,
}: SummaryTileProps) {
  const { primitives, text: texts } = useTheme();
  const { font, spacing, colors } = primitives;
  const aside = colors.grey.darkest;
  const color = isGrey ? aside : texts.defaultColor;

  const content = (
    <Row>
      <Words>
        {packageName && (
          <Text
            style={[
              font.size.small,
              { color: aside, paddingTop: spacing.smallest, marginBottom: spacing.smaller },
            ]}
          >
            {packageName}
          </Text>
        )}
        {title && (
          <Text
            style={[font.size.large, font.weight.bold, { color, marginBottom: spacing.smaller }]}
          >
            {title}
          </Text>
        )}
        {text && <Text style={[font.size.default, { color }]}>{text}</Text>}
        {userInteractionLabel && (
          <Text style={[font.size.small, { color: aside, paddingTop: spacing.small }]}>
            {userInteractionLabel}
          </Text>
        )}
      </Words>
      {children}
    </Row>
  );
  // Beside the pressable tile, since screen readers find no button within another.
  return (
    <TileContainer>
      {onPress ? <ThemedPressable onPress={onPress}>{content}</ThemedPressable> : content}
      {bookmarkButton && <Corner>{bookmarkButton}</Corner>}
    </TileContainer>
  );
}
