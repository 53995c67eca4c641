import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme/styled';
import { ContentHeader, Note, Stack, Text } from '../widgets';

interface ShownProps {
  name: string;
  children: ReactNode;
}

const SectionTitle = styled(ContentHeader, {}, (_, { navigationTheme }) => ({
  color: navigationTheme.colors.text,
}));

const Card = styled(View, {}, (_, { summaryPanel, primitives: { colors, spacing } }) => ({
  gap: spacing.larger,
  padding: spacing.default,
  marginBottom: spacing.larger,
  backgroundColor: colors.white,
  borderRadius: summaryPanel.borderRadius,
  borderWidth: summaryPanel.borderWidth,
  borderColor: summaryPanel.borderColor,
}));

export function Section({ name, children }: ShownProps) {
  return (
    <View>
      <SectionTitle>{name}</SectionTitle>
      <Card>{children}</Card>
    </View>
  );
}

/** A widget under its name, in one state or in several. */
export function Example({ name, children }: ShownProps) {
  return (
    <Stack gap="small">
      <Note>{name}</Note>
      {children}
    </Stack>
  );
}

/** The grey of a page and as wide as one, for what brings its own margins. */
export const Ground = styled(View, {}, (_, { layout, navigationTheme, primitives }) => ({
  paddingVertical: primitives.spacing.small,
  marginHorizontal: -primitives.spacing.default - layout.screenPadding,
  backgroundColor: navigationTheme.colors.background,
}));

export const Grid = styled(View, {
  flexDirection: 'row',
  flexWrap: 'wrap',
  columnGap: 10,
  rowGap: 20,
});

const CellBox = styled(View, { width: '31%' });

const CellName = styled(Text, {}, (_, { primitives }) => primitives.font.size.smaller);

export function Cell({ name, children }: ShownProps) {
  return (
    <CellBox>
      {children}
      <CellName>{name}</CellName>
    </CellBox>
  );
}
