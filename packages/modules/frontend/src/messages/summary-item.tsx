import type { Message } from '@ql/domain/messages';
import { device } from '@ql/platform/device';
import { isMessageFromMe } from '@ql/state/messages';
import { userIsOfflineOrThrottledSelector } from '@ql/state/sign-in';
import { memo } from 'react';
import { View } from 'react-native';
import { Polyline } from 'react-native-svg';
import { useSelector } from 'react-redux';

import { Drawing } from '../drawings/drawing';
import { useSignedInUser } from '../sign-in/signed-in-user';
import { styled, useTheme } from '../theme';
import { CardText, Text, ThemedActivityIndicator, ThemedPressable, useAges } from '../widgets';
import { colorForSenderType, MessageAvatar } from './avatar';
import { inDisplayOrder } from './registry';
import { useSentStatus, type SentStatus } from './sent-status';

const TAIL_WIDTH = 10;

const Row = styled(
  View,
  { alignItems: 'flex-start' },
  ({ isFromClinic }: { isFromClinic: boolean }, { layout, primitives: { spacing } }) => ({
    flexDirection: isFromClinic ? 'row' : 'row-reverse',
    paddingHorizontal: layout.screenPadding,
    paddingTop: spacing.default,
  }),
);

const AvatarPlace = styled(View, { width: 30, paddingTop: 12 });

const Bubble = styled(
  View,
  { flex: 1, borderWidth: 1, overflow: 'hidden' },
  ({ isOpened }: { isOpened: boolean }, { messages, primitives: { colors, corners } }) => ({
    borderRadius: corners.default,
    borderColor: isOpened ? colors.grey.lighter : colors.grey.dark,
    backgroundColor: isOpened
      ? messages.messageSummaryItemReadBackgroundColor
      : messages.messageSummaryItemUnreadBackgroundColor,
  }),
);

const Texts = styled(View, {}, (_, { primitives }) => ({ padding: primitives.spacing.small }));

const Dot = styled(
  View,
  { position: 'absolute', top: 8, right: 8, width: 10, height: 10, borderRadius: 5 },
  (_, { messages }) => ({ backgroundColor: messages.headerIconMessageBadgeColor }),
);

const Subject = styled(
  Text,
  { paddingRight: 15 },
  ({ isOpened }: { isOpened: boolean }, { text, primitives: { font } }) => ({
    ...font.size.large,
    ...(isOpened ? font.weight.regular : font.weight.semibold),
    color: text.defaultColor,
  }),
);

const Preview = styled(Text, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.default,
  color: colors.grey.darkest,
}));

export const MessageInfoText = styled(Text, {}, (_, { primitives: { colors, font, spacing } }) => ({
  ...font.size.default,
  color: colors.grey.darkest,
  marginTop: spacing.smaller,
}));

const AttachmentRow = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1 },
  (_, { primitives: { colors, spacing } }) => ({
    gap: spacing.small,
    padding: spacing.small,
    borderTopColor: colors.grey.lighter,
  }),
);

interface TailInputs {
  readonly isFromClinic: boolean;
  readonly isOpened: boolean;
}

/** Points from the bubble to who speaks. */
function Tail({ isFromClinic, isOpened }: TailInputs) {
  const { messages, primitives } = useTheme();
  const { grey } = primitives.colors;
  const edge = isFromClinic ? { marginRight: -1 } : { marginLeft: -1 };
  return (
    <Drawing
      width={TAIL_WIDTH}
      height={17}
      viewBox="0 0 10 17"
      style={[{ marginTop: 15, zIndex: 1 }, edge]}
    >
      <Polyline
        points={isFromClinic ? '10,1 1,8.5 10,16' : '0,1 9,8.5 0,16'}
        stroke={isOpened ? grey.lighter : grey.dark}
        fill={
          isOpened
            ? messages.messageSummaryItemReadBackgroundColor
            : messages.messageSummaryItemUnreadBackgroundColor
        }
      />
    </Drawing>
  );
}

const inOneLine = (text: string) => text.replace(/\s+/g, ' ');

const Attachments = ({ attachments }: Pick<Message, 'attachments'>) => {
  const { black } = useTheme().primitives.colors;
  return inDisplayOrder(attachments).map(({ attachment, look }, place) => {
    const summary = look.summarise(attachment);
    return (
      <AttachmentRow key={place}>
        {'summary' in summary ? (
          <>
            <summary.Icon width={16} height={16} fill={black} />
            <CardText style={{ flex: 1 }} numberOfLines={1}>
              {summary.summary}
            </CardText>
          </>
        ) : (
          summary
        )}
      </AttachmentRow>
    );
  });
};

interface InfoInputs {
  readonly message: Message;
  readonly isMine: boolean;
  readonly sentStatus: SentStatus;
}

function Info({ message, isMine, sentStatus }: InfoInputs) {
  const theme = useTheme();
  const isOffline = useSelector(userIsOfflineOrThrottledSelector);
  const ageOf = useAges();
  const { type, personIdentity } = message.sender;
  if (sentStatus === 'pending') {
    return <MessageInfoText>{isOffline ? 'Sending soon...' : 'Sending'}</MessageInfoText>;
  }
  return (
    <MessageInfoText>
      <Text style={{ color: colorForSenderType(type, theme) }}>
        {isMine ? 'You' : personIdentity.name}
      </Text>
      {` - sent ${ageOf(message.whenSent)} `}
      {sentStatus === 'failed' && (
        <Text style={{ color: theme.primitives.colors.error }}>Failed to send</Text>
      )}
    </MessageInfoText>
  );
}

interface MessageSummaryItemInputs {
  readonly message: Message;
  readonly onPress: (message: Message) => void;
}

/** A message in the list, as a speech bubble. */
export const MessageSummaryItem = memo(function MessageSummaryItem({
  message,
  onPress,
}: MessageSummaryItemInputs) {
  const isMine = isMessageFromMe(message, useSignedInUser('User cannot be null.'));
  const sentStatus = useSentStatus(message, isMine);
  const { sender, subject, body = '', attachments, whenUserFirstOpened } = message;
  const isOpened = isMine || whenUserFirstOpened !== undefined;
  const isFromClinic = sender.type === 'StaffMember';
  const preview = isOpened ? inOneLine(body) : 'unread message - tap to open';
  const lines = Math.ceil(device.fontScale());
  return (
    <Row isFromClinic={isFromClinic}>
      <AvatarPlace style={{ alignItems: isFromClinic ? 'flex-start' : 'flex-end' }}>
        {sentStatus === 'pending' ? (
          <ThemedActivityIndicator style={{ opacity: 0.7 }} />
        ) : (
          <MessageAvatar
            senderType={sender.type}
            size="compact"
            messageHasError={sentStatus === 'failed'}
          />
        )}
      </AvatarPlace>
      <Tail isFromClinic={isFromClinic} isOpened={isOpened} />
      <Bubble isOpened={isOpened}>
        <ThemedPressable accessibilityHint="Open message" onPress={() => onPress(message)}>
          <Texts>
            {!isOpened && <Dot />}
            <Subject isOpened={isOpened} numberOfLines={lines}>
              {subject}
            </Subject>
            {preview !== '' && <Preview numberOfLines={lines}>{preview}</Preview>}
            <Info message={message} isMine={isMine} sentStatus={sentStatus} />
          </Texts>
          <Attachments attachments={attachments} />
        </ThemedPressable>
      </Bubble>
    </Row>
  );
});
