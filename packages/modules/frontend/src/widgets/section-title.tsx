import { styled } from '../theme/styled';
import { Text, type TextProps } from './text';

const Title = styled(
  Text,
  { textAlign: 'center' },
  (_, { text, primitives: { font, spacing } }) => ({
    ...font.size.large,
    ...font.weight.bold,
    color: text.defaultColor,
    marginTop: spacing.large,
    marginBottom: spacing.smaller,
  }),
);

/** The name of a group of panels; months and days have the quieter `SectionHeader`. */
export const SectionTitle = (inputs: TextProps) => <Title role="heading" {...inputs} />;
