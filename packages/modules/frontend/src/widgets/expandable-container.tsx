import { useEffect, useRef, useState, type ComponentType, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { IconArrowDown, IconArrowUp } from '../drawings';
import { styled, useTheme } from '../theme/styled';
import { defaultLayoutAnimation } from './layout-animation';
import { ThemedPressable } from './pressable';
import { useReveal } from './reveal';
import { androidOverflowHidden } from './shadows';

export interface ExpandableContainerProps {
  headingContent: ReactNode;
  /** Exists only while it is shown. */
  bodyContent: ReactNode;
  /** The body lives on while it is closed, unseen and unheard. */
  keepsBody?: boolean;
  onToggle?: (isExpanded: boolean) => void;
  /** Always open: the heading is no button then. */
  disabled?: boolean;
  shouldStartExpanded?: boolean;
  /** That of the heading. */
  style?: StyleProp<ViewStyle>;
  CustomIconCollapsed?: ComponentType;
  CustomIconExpanded?: ComponentType;
}

/** For a heading of bare words: the focus ring gets room around them, and nothing moves. */
export const roomForFocusRing = { padding: 5, margin: -5 };

const heading = { flexDirection: 'row', alignItems: 'center', ...androidOverflowHidden } as const;

const HeadingContent = styled(View, { flex: 1, justifyContent: 'center' });

const ToggleBox = styled(View, {
  width: 45,
  height: 45,
  alignItems: 'flex-end',
  justifyContent: 'center',
});

export function ExpandableContainer({
  headingContent,
  bodyContent,
  keepsBody = false,
  onToggle,
  disabled = false,
  shouldStartExpanded = false,
  style,
  CustomIconCollapsed,
  CustomIconExpanded,
}: ExpandableContainerProps) {
  const { defaultColor } = useTheme().text;
  const startsExpanded = disabled || shouldStartExpanded;
  const [isExpanded, setExpanded] = useState(startsExpanded);
  const [lastStart, setLastStart] = useState(startsExpanded);
  // What the patient opened or closed holds until the caller wants another start.
  if (startsExpanded !== lastStart) {
    setLastStart(startsExpanded);
    setExpanded(startsExpanded);
  }

  const whole = useRef<View>(null);
  const reveal = useReveal();
  const wasPressed = useRef(false);
  useEffect(() => {
    if (wasPressed.current && isExpanded && whole.current) reveal(whole.current);
  }, [isExpanded, reveal]);

  const CustomIcon = isExpanded ? CustomIconExpanded : CustomIconCollapsed;
  const Arrow = isExpanded ? IconArrowUp : IconArrowDown;

  return (
    <View ref={whole}>
      {disabled ? (
        <View style={[heading, style]}>
          <HeadingContent>{headingContent}</HeadingContent>
        </View>
      ) : (
        // A heading inside the button wouldn't be heard.
        <View role="heading">
          <ThemedPressable
            aria-expanded={isExpanded}
            hitSlop={{ right: 25 }}
            style={[heading, style]}
            onPress={() => {
              wasPressed.current = true;
              defaultLayoutAnimation();
              setExpanded(!isExpanded);
              onToggle?.(!isExpanded);
            }}
          >
            <HeadingContent>{headingContent}</HeadingContent>
            <ToggleBox>
              {CustomIcon ? <CustomIcon /> : <Arrow width={20} height={20} fill={defaultColor} />}
            </ToggleBox>
          </ThemedPressable>
        </View>
      )}
      {keepsBody ? (
        <View style={!isExpanded && { display: 'none' }}>{bodyContent}</View>
      ) : (
        (disabled || isExpanded) && bodyContent
      )}
    </View>
  );
}
