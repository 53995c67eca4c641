import { useRef, useState, type ReactNode } from 'react';
import {
  Modal,
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { styled, useTheme } from '../theme/styled';
import { ThemedPressable } from './pressable';
import { ScrollView } from './scroll-view';
import { Text } from './text';

interface MenuAction<Id> {
  readonly id: Id;
  readonly title: string;
  readonly destructive?: boolean;
}

interface MenuProps<Id> {
  readonly title?: string;
  readonly actions: readonly MenuAction<Id>[];
  readonly onAction: (id: Id) => void;
  /** What the menu hangs on. A button would keep the press to itself, so it is given the opening. */
  readonly children: (open: () => void) => ReactNode;
}

/** Only iOS has no key that closes a menu. */
const wayOut =
  Platform.OS === 'ios'
    ? ({ role: 'button', accessibilityLabel: 'Close menu' } as const)
    : { accessible: false };

const Box = styled(
  View,
  {
    position: 'absolute',
    // The first thing that the focus finds, so it comes before what lies behind it.
    zIndex: 1,
    minWidth: 200,
    maxHeight: '50%',
    boxShadow: '0 4px 20px rgba(0,0,0,0.25)',
  },
  (_, { summaryPanel, primitives }) => ({
    borderRadius: summaryPanel.borderRadius,
    backgroundColor: primitives.colors.white,
  }),
);

const Title = styled(Text, {}, (_, { primitives: { colors, font, spacing } }) => ({
  ...font.size.small,
  color: colors.grey.darkest,
  paddingTop: spacing.default,
  paddingHorizontal: spacing.default,
}));

const ActionTitle = styled(
  Text,
  {},
  ({ isDestructive }: { isDestructive: boolean }, { text, primitives }) => ({
    ...primitives.font.size.large,
    color: isDestructive ? primitives.colors.error : text.defaultColor,
    padding: primitives.spacing.default,
  }),
);

export function Menu<Id extends string>({ title, actions, onAction, children }: MenuProps<Id>) {
  const { screenPadding } = useTheme().layout;
  const { width: windowWidth, height: windowHeight } = useWindowDimensions();
  const [anchor, setAnchor] = useState<View | null>(null);
  const chosen = useRef<Id>(undefined);
  const [place, setPlace] = useState<ViewStyle>();
  const [isOpen, setOpen] = useState(false);

  const open = () =>
    anchor?.measureInWindow((left, top, width, height) => {
      const right = windowWidth - left - width;
      const margin = Math.max(Math.min(left, right), screenPadding);
      setPlace({
        [left < right ? 'left' : 'right']: margin,
        maxWidth: Math.min(300, windowWidth - margin - screenPadding),
        ...(top < windowHeight / 2 ? { top: top + height } : { bottom: windowHeight - top }),
      });
      setOpen(true);
    });
  const close = () => setOpen(false);

  const act = () => {
    if (chosen.current !== undefined) onAction(chosen.current);
    chosen.current = undefined;
  };

  const choose = (id: Id) => {
    // A second press can reach the menu while it fades away.
    if (!isOpen) return;
    chosen.current = id;
    close();
    // iOS shows nothing new before the menu has gone, and only iOS needs to be waited for.
    if (Platform.OS !== 'ios') act();
  };

  return (
    <View ref={setAnchor} collapsable={false}>
      {children(open)}
      <Modal
        transparent
        animationType="fade"
        visible={isOpen}
        onRequestClose={close}
        onDismiss={act}
      >
        <Box style={place} role="menu" aria-label={title}>
          <ScrollView>
            {title !== undefined && <Title>{title}</Title>}
            {actions.map((action) => (
              <ThemedPressable key={action.id} role="menuitem" onPress={() => choose(action.id)}>
                <ActionTitle isDestructive={!!action.destructive}>{action.title}</ActionTitle>
              </ThemedPressable>
            ))}
          </ScrollView>
        </Box>
        <Pressable
          {...wayOut}
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={close}
          // Its middle, which a screen reader would press, may lie under the menu.
          onAccessibilityTap={close}
        />
      </Modal>
    </View>
  );
}
