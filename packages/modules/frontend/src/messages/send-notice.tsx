import { View } from 'react-native';

import { IconMail } from '../drawings';
import { styled, useTheme } from '../theme';
import { Bold, ConfirmButton, ModalSafeAreaSpacer, ScrollViewWithFade, Text } from '../widgets';

const Texts = styled(
  View,
  { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.large, padding: spacing.large }),
);

const Circle = styled(
  View,
  { width: 150, height: 150, borderRadius: 75, alignItems: 'center', justifyContent: 'center' },
  (_, { messages }) => ({ backgroundColor: messages.disclaimerIconBackground }),
);

const Heading = styled(Bold, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.larger,
}));

const Paragraph = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

interface SendMessageNoticeInputs {
  readonly onAcknowledgeSendMessageNotice: () => void;
  readonly carerProductOptionEnabled: boolean;
}

/** Comes before the first message. */
export function SendMessageNotice(inputs: SendMessageNoticeInputs) {
  const { white } = useTheme().primitives.colors;
  const readers = inputs.carerProductOptionEnabled
    ? 'all staff in your clinic and any carers you invite'
    : 'all staff in your clinic';
  return (
    <>
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
        <Texts>
          <Circle>
            <IconMail width={80} height={80} fill={white} />
          </Circle>
          <Heading role="heading">Welcome to messaging</Heading>
          <Paragraph>
            Before you send your first message please read this important safety information.
          </Paragraph>
          <Paragraph>
            You should only use this feature for non-emergency communication. Sending a message is
            not a guarantee of receipt or response.
          </Paragraph>
          <Paragraph>{`Messages can be read by ${readers}.`}</Paragraph>
        </Texts>
        <ConfirmButton
          title="I understand"
          accessibilityHint="Acknowledge notice"
          onPress={inputs.onAcknowledgeSendMessageNotice}
        />
        <ModalSafeAreaSpacer />
      </ScrollViewWithFade>
    </>
  );
}
