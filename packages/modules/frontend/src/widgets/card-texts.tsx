// The texts of a card: one bold title, text, and quiet notes.
import { styled } from '../theme/styled';
import { Text } from './text';
import { WholeWords } from './whole-words';

export const CardTitle = styled(WholeWords, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
}));

export const CardText = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

export const Note = styled(Text, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.small,
  color: colors.grey.darkest,
}));

export const CentredNote = styled(Note, { textAlign: 'center' });
