// The texts of articles, notices and account pages.
import { View } from 'react-native';

import { styled } from '../theme/styled';
import { Text } from './text';
import { WholeWords } from './whole-words';

/** The body of a page, inside its scroll view. */
export const PageContents = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

export const ContentHeader = styled(
  WholeWords,
  {},
  (_, { text, primitives: { font, spacing } }) => ({
    ...font.size.larger,
    ...font.weight.bold,
    color: text.defaultColor,
    marginBottom: spacing.small,
  }),
);

export const ContentSubHeader = styled(Text, {}, (_, { text, primitives: { font, spacing } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
  marginBottom: spacing.small,
}));

export const ContentIndent = styled(View, {}, (_, { primitives }) => ({
  marginLeft: primitives.spacing.default,
}));

export const ContentLink = styled(
  Text,
  { textDecorationLine: 'underline' },
  (_, { text, primitives: { font } }) => ({
    ...font.size.default,
    ...font.weight.bold,
    color: text.linkColor,
  }),
);

export const BasicText = styled(Text, {}, (_, { text, primitives: { font, spacing } }) => ({
  ...font.size.default,
  color: text.defaultColor,
  marginBottom: spacing.small,
}));

export const BoldText = styled(BasicText, {}, (_, { primitives }) => primitives.font.weight.bold);

export const HeadingText = styled(
  Text,
  { flex: 1, textAlign: 'center' },
  (_, { primitives: { colors, font, spacing } }) => ({
    ...font.weight.bold,
    fontSize: font.size.larger.fontSize,
    color: colors.black,
    paddingBottom: spacing.default,
  }),
);

export const BodyText = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.default,
  color: primitives.colors.black,
  paddingBottom: primitives.spacing.large,
}));

/** Tells what has happened, or what is missing. */
export const CentredTitle = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  ...primitives.font.weight.bold,
  color: text.defaultColor,
}));

export const CentredText = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));
