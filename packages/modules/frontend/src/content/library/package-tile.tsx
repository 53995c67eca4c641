import type { PackageSummary } from '@ql/application/content';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'react-native';

import { routing } from '../../navigation';
import { styled } from '../../theme';
import { Text, ThemedPressableListItem } from '../../widgets';

const Card = styled(ThemedPressableListItem, {}, (_, { primitives: { spacing } }) => ({
  borderRadius: spacing.large,
  paddingVertical: spacing.default,
  gap: spacing.default,
}));

const Title = styled(Text, {}, (_, { library, primitives: { font, spacing } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: library.packageTitleColor,
  paddingHorizontal: spacing.default,
}));

const Subtitle = styled(Text, {}, (_, { text, primitives: { font, spacing } }) => ({
  ...font.size.default,
  color: text.defaultColor,
  paddingHorizontal: spacing.default,
}));

export function PackageTile({ summary }: { readonly summary: PackageSummary }) {
  const navigation = useNavigation();
  const { packageId, fullTitle, image } = summary;
  return (
    <Card onPress={() => routing(navigation).push('Content_ViewPackage', { id: packageId })}>
      <Title>{fullTitle.title}</Title>
      <Image alt="" source={{ uri: image.url }} style={{ width: '100%', height: 200 }} />
      {fullTitle.subtitle && <Subtitle>{fullTitle.subtitle}</Subtitle>}
    </Card>
  );
}
