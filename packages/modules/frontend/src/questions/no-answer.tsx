import { styled } from '../theme';
import { Text } from '../widgets';

const Words = styled(
  Text,
  { textAlign: 'center', opacity: 0.7 },
  (_, { text, primitives: { font } }) => ({
    ...font.size.default,
    ...font.italic,
    color: text.defaultColor,
  }),
);

export const NoAnswer = ({ text = 'Not answered' }: { readonly text?: string }) => (
  <Words>{text}</Words>
);
