import { styled } from '../theme';
import { ContentLink, ThemedPressable } from '../widgets';

const Area = styled(ThemedPressable, { alignSelf: 'flex-start' }, (_, { primitives }) => ({
  paddingVertical: primitives.spacing.small,
  marginBottom: primitives.spacing.small,
}));

interface ContactLinkInputs {
  readonly text: string;
  readonly onPress: () => void;
}

/** A link on a line of its own, large enough for a thumb. */
export const ContactLink = ({ text, onPress }: ContactLinkInputs) => (
  <Area role="link" onPress={onPress}>
    <ContentLink>{text}</ContentLink>
  </Area>
);
