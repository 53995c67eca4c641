import { formatDateTime, StandardDateFormat } from '@ql/core/formatting';
import type { Message } from '@ql/domain/messages';
import { device } from '@ql/platform/device';
import {
  draftMessageSelector,
  isMessageFromMe,
  isTwoWayMessagingSelector,
  messageActions,
  messagesSelector,
} from '@ql/state/messages';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconMail } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { useSignedInUser } from '../sign-in/signed-in-user';
import { styled, useTheme } from '../theme';
import {
  CardTitle,
  DetectedText,
  EmptyScreenInformation,
  NavButton,
  ScrollViewWithFade,
  Text,
  useRoom,
} from '../widgets';
import { MessageAutoRefreshAgent } from './auto-refresh';
import { colorForSenderType, MessageAvatar } from './avatar';
import { mayReply } from './draft';
import { inDisplayOrder } from './registry';
import { replySubjectOf } from './reply-subject';
import { MessageInfoText } from './summary-item';

const Heading = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  (_, { messages, layout, primitives: { spacing } }) => ({
    gap: spacing.default,
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.small,
    backgroundColor: messages.messageFooterAndHeaderBackgroundColor,
  }),
);

const HeadingTexts = styled(View, { flexGrow: 1, maxWidth: '100%' }, () => ({
  flexBasis: 125 * device.fontScale(),
}));

const Body = styled(View, { flexGrow: 1 }, (_, { messages, layout, primitives: { spacing } }) => ({
  gap: spacing.large,
  paddingVertical: spacing.default,
  paddingHorizontal: layout.screenPadding,
  backgroundColor: messages.messageBackgroundColor,
}));

const BodyText = styled(DetectedText, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

const Cards = styled(View, { borderTopWidth: 1 }, (_, { primitives: { colors, spacing } }) => ({
  gap: spacing.large,
  paddingTop: spacing.default,
  borderTopColor: colors.grey.lighter,
}));

interface MessageViewInputs {
  readonly message: Message;
  readonly isMine: boolean;
  readonly twoWayEnabled: boolean;
  readonly recordOpened: (messageId: string) => void;
  readonly onReply: (replySubject: string) => void;
}

function MessageView({ message, isMine, twoWayEnabled, recordOpened, onReply }: MessageViewInputs) {
  const theme = useTheme();
  const { isLow } = useRoom();
  const { id, sender, subject, body, whenSent } = message;
  const isFromClinic = sender.type === 'StaffMember';
  useEffect(() => recordOpened(id), [id, recordOpened]);

  const attachments = inDisplayOrder(message.attachments);
  const cards = attachments.flatMap(
    ({ attachment, look }) => look.attachmentCardRenderer?.(attachment) ?? [],
  );
  const wide = attachments.flatMap(
    ({ attachment, look }) => look.attachmentFullWidthRenderer?.(attachment) ?? [],
  );

  const heading = (
    <Heading>
      <MessageAvatar senderType={sender.type} size="large" />
      <HeadingTexts>
        <CardTitle role="heading">{subject}</CardTitle>
        <MessageInfoText>
          <Text
            style={[
              theme.primitives.font.weight.semibold,
              { color: colorForSenderType(sender.type, theme) },
            ]}
          >
            {isMine ? 'Sent by you' : sender.personIdentity.name}
          </Text>
          {` - ${formatDateTime(whenSent, StandardDateFormat.ShortDateWithYear, false)}`}
        </MessageInfoText>
      </HeadingTexts>
    </Heading>
  );
  return (
    <>
      {!isLow && heading}
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
        {isLow && heading}
        {(isFromClinic || body !== undefined || cards.length > 0) && (
          <Body>
            {!!body && <BodyText>{body}</BodyText>}
            {isFromClinic && twoWayEnabled && (
              <NavButton title="Reply to clinic" onPress={() => onReply(replySubjectOf(subject))} />
            )}
            {cards.length > 0 && (
              <Cards>
                {cards.map((card, place) => (
                  <View key={place}>{card}</View>
                ))}
              </Cards>
            )}
          </Body>
        )}
        {isFromClinic && wide.map((view, place) => <View key={place}>{view}</View>)}
      </ScrollViewWithFade>
    </>
  );
}

/** A link can lead to a message that this phone doesn't have yet. */
function MissingMessage() {
  const isChecking = useSelector(({ message }: RootState) => message.isCheckingForNewMessages);
  return (
    <MessageAutoRefreshAgent>
      <EmptyScreenInformation
        title={isChecking ? 'Looking for your message...' : 'This message is not here yet'}
        message="It will appear as soon as it has arrived."
        Icon={IconMail}
      />
    </MessageAutoRefreshAgent>
  );
}

export function ViewMessageScreen({ navigation, route }: ScreenProps<'Messages_ViewMessage'>) {
  const dispatch = useDispatch();
  const user = useSignedInUser('User cannot be null.');
  const message = useSelector(messagesSelector).get(route.params.id);
  const twoWayEnabled = useSelector(isTwoWayMessagingSelector);
  const draft = useSelector(draftMessageSelector);
  const recordOpened = useCallback(
    (id: string) => void dispatch(messageActions.recordOpened.request(id)),
    [dispatch],
  );
  const reply = async (replySubject: string) => {
    if (!(await mayReply(draft, replySubject))) return;
    routing(navigation).push('Messages_SendMessageLauncher', { replySubject });
  };
  if (!message) return <MissingMessage />;
  return (
    <MessageView
      message={message}
      isMine={isMessageFromMe(message, user)}
      twoWayEnabled={twoWayEnabled}
      recordOpened={recordOpened}
      onReply={(replySubject) => void reply(replySubject)}
    />
  );
}
