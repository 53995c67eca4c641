import { messageAnalyticsEventActions } from '@ql/application/messages';
import type { Message } from '@ql/domain/messages';
import { hasFailed } from '@ql/state/failures';
import { quietly } from '@ql/state/kit';
import {
  isTwoWayMessagingSelector,
  messageActions,
  messagesSelector,
  unreadMessageCountSelector,
  unreadMessagesSelector,
} from '@ql/state/messages';
import { userIsOfflineOrThrottledSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { View, type FlatList } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconMail } from '../drawings';
import { routing, type Routes, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import { UnreadMessageIndicator } from '../today';
import {
  AdjacentButtonContainer,
  FlatListWithFade,
  LeftSide,
  LiveRegion,
  NavigationHeaderButton,
  NoItemsText,
  RightSide,
  Text,
  ThemedRefreshControl,
  useLingering,
  WhiteNavButton,
} from '../widgets';
import { MessageAutoRefreshAgent } from './auto-refresh';
import { MessageSummaryItem } from './summary-item';

const INDICATOR_LINGERS_MS = 1500;
const ROW_IS_DRAWN_MS = 100;

const Buttons = styled(
  AdjacentButtonContainer,
  {},
  (_, { messages, layout, primitives: { spacing } }) => ({
    gap: spacing.small,
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.small,
    backgroundColor: messages.messagesHeaderBackgroundColor,
  }),
);

const ListFrame = styled(
  View,
  { flex: 1, borderTopWidth: 1 },
  (_, { messages, primitives: { colors } }) => ({
    borderTopColor: colors.grey.lighter,
    backgroundColor: messages.messageListBackgroundColor,
  }),
);

const Notice = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  padding: primitives.spacing.large,
}));

type ScrollBehaviour = NonNullable<Routes['Messages_List']>['scrollBehaviour'];

/** Scrolls where the route asks to: through the unread messages the oldest comes first. */
function useRequestedScrolling(
  request: ScrollBehaviour,
  onDone: () => void,
  messages: readonly Message[],
  unread: readonly Message[],
) {
  const list = useRef<FlatList<Message>>(null);
  const lastShown = useRef<Message['id']>(undefined);

  const showNextUnread = () => {
    const oldestFirst = unread.map(({ id }) => id).reverse();
    const next = oldestFirst[lastShown.current ? oldestFirst.indexOf(lastShown.current) + 1 : 0];
    lastShown.current = next ?? oldestFirst[0];
    const index = messages.findIndex(({ id }) => id === lastShown.current);
    if (index >= 0) list.current?.scrollToIndex({ index, animated: true });
  };

  useEffect(() => {
    if (!request) return;
    if (request === 'TOP') list.current?.scrollToOffset({ offset: 0, animated: true });
    else showNextUnread();
    onDone();
  });

  /** Only rows that were drawn have a known place, so the list gets near there first. */
  const onScrollToIndexFailed = ({ index, averageItemLength }: ScrollFailure) => {
    list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
    setTimeout(() => list.current?.scrollToIndex({ index, animated: true }), ROW_IS_DRAWN_MS);
  };

  return { ref: list, onScrollToIndexFailed };
}

interface ScrollFailure {
  readonly index: number;
  readonly averageItemLength: number;
}

export function MessagesListScreen({ navigation, route }: ScreenProps<'Messages_List'>) {
  const dispatch = useDispatch();
  const byId = useSelector(messagesSelector);
  const messages = useMemo(() => [...byId.values()], [byId]);
  const twoWayEnabled = useSelector(isTwoWayMessagingSelector);
  const isChecking = useSelector(({ message }: RootState) => message.isCheckingForNewMessages);
  const isOffline = useSelector(userIsOfflineOrThrottledSelector);
  const hasCheckFailed = useSelector(hasFailed(messageActions.refresh));
  const problem = isOffline
    ? "We can't send or check for new messages at the moment, please try again shortly."
    : hasCheckFailed
      ? 'Your messages could not be refreshed, please try again shortly.'
      : undefined;
  const theme = useTheme();
  const { large } = theme.primitives.spacing;
  const isRefreshing = useLingering(isChecking, INDICATOR_LINGERS_MS);
  const scrolling = useRequestedScrolling(
    route.params?.scrollBehaviour,
    () => navigation.setParams({ scrollBehaviour: undefined }),
    messages,
    useSelector(unreadMessagesSelector),
  );
  const open = useCallback(
    ({ id }: Message) => routing(navigation).push('Messages_ViewMessage', { id }),
    [navigation],
  );

  return (
    <>
      <Buttons>
        <LeftSide style={{ flexBasis: 'auto' }}>
          <WhiteNavButton
            title="Clinic details"
            fullwidth
            onPress={() =>
              routing(navigation).push('User_MyAccount', { scrollToSection: 'CLINIC' })
            }
          />
        </LeftSide>
        {twoWayEnabled && (
          <RightSide style={{ flexBasis: 'auto' }}>
            <WhiteNavButton
              title="New message to clinic"
              fullwidth
              onPress={() => routing(navigation).push('Messages_SendMessageLauncher')}
            />
          </RightSide>
        )}
      </Buttons>
      <ListFrame>
        <FlatListWithFade
          {...scrolling}
          data={messages}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <MessageSummaryItem message={item} onPress={open} />}
          contentContainerStyle={{ flexGrow: 1, paddingBottom: large }}
          refreshControl={
            isOffline ? undefined : (
              <ThemedRefreshControl
                refreshing={isRefreshing}
                onRefresh={() => dispatch(quietly(messageActions.refresh.request()))}
              />
            )
          }
          ListHeaderComponent={
            <LiveRegion text={problem}>{problem && <Notice>{problem}</Notice>}</LiveRegion>
          }
          ListEmptyComponent={
            hasCheckFailed ? null : (
              <NoItemsText Icon={IconMail}>
                {`You haven't${twoWayEnabled ? ' sent or' : ''} received any messages.`}
              </NoItemsText>
            )
          }
        />
      </ListFrame>
      <MessageAutoRefreshAgent />
    </>
  );
}

/** Goes through the unread messages, one with each press. */
function NavHeaderUnreadMessageButton({ onPress }: { readonly onPress: () => void }) {
  const dispatch = useDispatch();
  const count = useSelector(unreadMessageCountSelector);
  const icon = useMemo(() => () => <UnreadMessageIndicator unreadMessageCount={count} />, [count]);
  if (count === 0) return null;
  return (
    <NavigationHeaderButton
      icon={icon}
      label="Unread"
      accessibilityLabel={`${count} unread messages`}
      onPress={() => {
        dispatch(messageAnalyticsEventActions.tappedOnUnopenedMessageBadge(count));
        onPress();
      }}
    />
  );
}

export const messagesListOptions = ({
  navigation,
}: ScreenProps<'Messages_List'>): NativeStackNavigationOptions => ({
  title: 'Messages',
  headerRight: () => (
    <NavHeaderUnreadMessageButton
      onPress={() => navigation.setParams({ scrollBehaviour: 'NEXT_OLDEST_UNREAD_MESSAGE' })}
    />
  ),
});
