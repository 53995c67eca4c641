import {
  isMessagingEnabledSelector,
  messagesSelector,
  unreadMessageCountSelector,
} from '@ql/state/messages';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconMail } from '../drawings';
import { styled, useTheme } from '../theme';
import { NavigationButtonWithLabelIconSize, NavigationHeaderButton, Text } from '../widgets';

interface UnreadMessageIndicatorInputs {
  readonly unreadMessageCount: number;
  /** Puts a small badge on an envelope; otherwise the badge is the whole icon. */
  readonly showMailIcon?: boolean;
}

const Badge = styled(
  View,
  { borderRadius: 100, paddingHorizontal: 3, alignItems: 'center' },
  (_, { messages }) => ({ backgroundColor: messages.headerIconMessageBadgeColor }),
);

const Count = styled(Text, { textAlign: 'center' }, (_, { text }) => ({
  color: text.invertedDefaultColor,
}));

const smallBadge = { position: 'absolute', top: -3, left: 16, height: 15, minWidth: 15 } as const;
const largeBadge = { height: 18, minWidth: 18, marginTop: 3, marginBottom: 2 };

export function UnreadMessageIndicator({
  unreadMessageCount,
  showMailIcon = false,
}: UnreadMessageIndicatorInputs) {
  const { defaultColor } = useTheme().text;
  const size = NavigationButtonWithLabelIconSize;
  return (
    <View>
      {showMailIcon && <IconMail width={size} height={size} fill={defaultColor} />}
      {unreadMessageCount > 0 && (
        <Badge style={showMailIcon ? smallBadge : largeBadge}>
          <Count
            allowFontScaling={false}
            style={
              showMailIcon ? { fontSize: 10, lineHeight: 14 } : { fontSize: 13, lineHeight: 18 }
            }
          >
            {unreadMessageCount}
          </Count>
        </Badge>
      )}
    </View>
  );
}

/** Stays as long as there are messages to read, even when none can be sent any more. */
export function NavHeaderMessageButton({ onPress }: { readonly onPress: () => void }) {
  const isEnabled = useSelector(isMessagingEnabledSelector);
  const hasMessages = useSelector(messagesSelector).size > 0;
  const unreadMessageCount = useSelector(unreadMessageCountSelector);
  const icon = useMemo(
    () => () => <UnreadMessageIndicator unreadMessageCount={unreadMessageCount} showMailIcon />,
    [unreadMessageCount],
  );
  if (!isEnabled && !hasMessages) return null;
  return (
    <NavigationHeaderButton
      icon={icon}
      label="Messages"
      accessibilityLabel={`${unreadMessageCount} unread messages`}
      onPress={onPress}
    />
  );
}
