import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme/styled';
import { ConfirmButton, NavButton, type IconType } from './buttons';
import { ExpandableContainer, type ExpandableContainerProps } from './expandable-container';
import { defaultDropShadow } from './shadows';
import { Text } from './text';

interface SummaryPanelProps extends Pick<
  ExpandableContainerProps,
  'CustomIconCollapsed' | 'CustomIconExpanded'
> {
  /** A text, or a component that is drawn as it is. */
  title: ReactNode;
  /** Centred unless it says otherwise. */
  titleAlignment?: 'Left';
  headingIcon?: ReactNode;
  /** What the title opens and closes. */
  expandedContent?: ReactNode;
  bodyContent?: ReactNode;
  /** A button needs both its title and what it does. */
  primaryButtonTitle?: string;
  primaryButtonOnPress?: () => void;
  primaryButtonIcon?: IconType;
  secondaryButtonTitle?: string;
  secondaryButtonOnPress?: () => void;
  marginPlacement?: 'top' | 'bottom';
}

// Two boxes: what clips the content to the corners would cut off the shadow as well.
const Shadow = styled(View, defaultDropShadow, (_, { layout, summaryPanel }) => ({
  marginHorizontal: layout.screenPadding,
  borderRadius: summaryPanel.borderRadius,
  backgroundColor: summaryPanel.bodyBackgroundColor,
}));

const Card = styled(View, { overflow: 'hidden' }, (_, { summaryPanel, primitives }) => ({
  paddingBottom: primitives.spacing.default,
  borderRadius: summaryPanel.borderRadius,
  borderWidth: summaryPanel.panelBorderWidth,
  borderColor: summaryPanel.panelBorderColor,
}));

const Heading = styled(View, { flexDirection: 'row', alignItems: 'center' });

const TitleText = styled(Text, {}, (_, { summaryPanel, primitives }) => ({
  ...primitives.font.size.large,
  color: summaryPanel.headerColor,
}));

/** As wide as the arrow at the other end, so that the title stays in the middle. */
const IconBox = styled(View, { minWidth: 45 });

const Content = styled(View, {}, (_, { primitives }) => ({
  paddingTop: primitives.spacing.default,
}));

const Buttons = styled(View, { flexDirection: 'row' }, (_, { primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingTop: spacing.large,
  paddingHorizontal: spacing.default,
}));

const ButtonBox = styled(View, { flex: 1 });

export function SummaryPanel({
  title,
  titleAlignment,
  headingIcon,
  expandedContent,
  bodyContent,
  primaryButtonTitle,
  primaryButtonOnPress,
  primaryButtonIcon,
  secondaryButtonTitle,
  secondaryButtonOnPress,
  marginPlacement = 'top',
  ...toggleIcons
}: SummaryPanelProps) {
  const { summaryPanel, primitives } = useTheme();
  const { spacing } = primitives;
  const isLeft = titleAlignment === 'Left';
  const hasPrimary = !!primaryButtonTitle && !!primaryButtonOnPress;
  const hasSecondary = !!secondaryButtonTitle && !!secondaryButtonOnPress;
  const hasBoth = hasPrimary && hasSecondary;
  return (
    <Shadow
      style={
        marginPlacement === 'top'
          ? { marginTop: spacing.default }
          : { marginBottom: spacing.default }
      }
    >
      <Card>
        <ExpandableContainer
          {...toggleIcons}
          disabled={!expandedContent}
          style={{
            paddingHorizontal: spacing.default,
            borderBottomWidth: summaryPanel.borderWidth,
            borderBottomColor: summaryPanel.borderColor,
          }}
          headingContent={
            <Heading>
              {(headingIcon || (expandedContent && !isLeft)) && <IconBox>{headingIcon}</IconBox>}
              <View style={{ flex: 1, paddingVertical: spacing.default }}>
                {typeof title === 'string' ? (
                  <TitleText style={{ textAlign: isLeft ? 'left' : 'center' }}>{title}</TitleText>
                ) : (
                  title
                )}
              </View>
            </Heading>
          }
          bodyContent={
            expandedContent && (
              <Content style={{ paddingHorizontal: spacing.default }}>{expandedContent}</Content>
            )
          }
        />
        {bodyContent && <Content>{bodyContent}</Content>}
        {(hasPrimary || hasSecondary) && (
          <Buttons>
            {hasPrimary && (
              <ButtonBox>
                <NavButton
                  title={primaryButtonTitle}
                  onPress={primaryButtonOnPress}
                  Icon={primaryButtonIcon}
                  fullwidth={hasBoth}
                />
              </ButtonBox>
            )}
            {hasSecondary && (
              <ButtonBox>
                <ConfirmButton
                  title={secondaryButtonTitle}
                  onPress={secondaryButtonOnPress}
                  fullwidth={hasBoth}
                />
              </ButtonBox>
            )}
          </Buttons>
        )}
      </Card>
    </Shadow>
  );
}
