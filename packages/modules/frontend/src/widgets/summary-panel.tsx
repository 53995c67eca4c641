import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme/styled';
import { ConfirmButton, NavButton, type IconType } from './buttons';
import { ExpandableContainer, type ExpandableContainerProps } from './expandable-container';
import { hasLargeText } from './room';
import { defaultDropShadow } from './shadows';
import { Text } from './text';
import { WholeWords } from './whole-words';

/** A button needs both its title and what it does. */
interface PanelButtonsProps {
  /** Of its buttons. The title, where that is a text. */
  subject?: string | undefined;
  primaryButtonTitle?: string;
  primaryButtonOnPress?: () => void;
  primaryButtonIcon?: IconType;
  secondaryButtonTitle?: string;
  secondaryButtonOnPress?: () => void;
}

interface SummaryPanelProps
  extends
    PanelButtonsProps,
    Pick<ExpandableContainerProps, 'CustomIconCollapsed' | 'CustomIconExpanded'> {
  /** A text, or a component that is drawn as it is. */
  title: ReactNode;
  /** Centred unless it says otherwise. */
  titleAlignment?: 'Left';
  headingIcon?: ReactNode;
  /** What the title opens and closes. */
  expandedContent?: ReactNode;
  bodyContent?: ReactNode;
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

const TitleBox = styled(View, { flex: 1 }, (_, { primitives }) => ({
  paddingVertical: primitives.spacing.default,
}));

const TitleText = styled(WholeWords, {}, (_, { summaryPanel, primitives }) => ({
  ...primitives.font.size.large,
  ...primitives.font.weight.bold,
  color: summaryPanel.headerColor,
}));

/** What a panel is about, behind its title or in its body. */
export const PanelText = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  paddingHorizontal: primitives.spacing.default,
}));

/** As wide as the arrow at the other end, so that the title stays in the middle. */
const IconBox = styled(View, { minWidth: 45 });

const Content = styled(View, {}, (_, { primitives }) => ({
  paddingTop: primitives.spacing.default,
}));

/** The longer title gets the wider button, and a row of its own in large text. */
const ButtonRow = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap' },
  (_, { primitives: { spacing } }) => ({
    gap: spacing.default,
    paddingTop: spacing.large,
    paddingHorizontal: spacing.default,
  }),
);

const ButtonBox = styled(View, { flexGrow: 1, maxWidth: '100%' });

function PanelButtons({
  subject,
  primaryButtonTitle,
  primaryButtonOnPress,
  primaryButtonIcon,
  secondaryButtonTitle,
  secondaryButtonOnPress,
}: PanelButtonsProps) {
  const hasPrimary = !!primaryButtonTitle && !!primaryButtonOnPress;
  const hasSecondary = !!secondaryButtonTitle && !!secondaryButtonOnPress;
  if (!hasPrimary && !hasSecondary) return null;
  const fullwidth = hasPrimary && hasSecondary;
  return (
    <ButtonRow>
      {hasPrimary && (
        <ButtonBox>
          <NavButton
            title={primaryButtonTitle}
            subject={subject}
            onPress={primaryButtonOnPress}
            Icon={primaryButtonIcon}
            fullwidth={fullwidth}
          />
        </ButtonBox>
      )}
      {hasSecondary && (
        <ButtonBox>
          <ConfirmButton
            title={secondaryButtonTitle}
            subject={subject}
            onPress={secondaryButtonOnPress}
            fullwidth={fullwidth}
          />
        </ButtonBox>
      )}
    </ButtonRow>
  );
}

/** The card that sums up one thing among others. */
export function SummaryPanel({
  title,
  subject = typeof title === 'string' ? title : undefined,
  titleAlignment,
  headingIcon,
  expandedContent,
  bodyContent,
  marginPlacement = 'top',
  CustomIconCollapsed,
  CustomIconExpanded,
  ...buttons
}: SummaryPanelProps) {
  const { summaryPanel, primitives } = useTheme();
  const { spacing } = primitives;
  const isLeft = titleAlignment === 'Left';
  const isBalanced = !!expandedContent && !isLeft && !hasLargeText();
  return (
    <Shadow style={{ [marginPlacement === 'top' ? 'marginTop' : 'marginBottom']: spacing.default }}>
      <Card>
        <ExpandableContainer
          disabled={!expandedContent}
          CustomIconCollapsed={CustomIconCollapsed}
          CustomIconExpanded={CustomIconExpanded}
          style={{
            paddingHorizontal: spacing.default,
            borderBottomWidth: summaryPanel.borderWidth,
            borderBottomColor: summaryPanel.borderColor,
          }}
          headingContent={
            <Heading>
              {(headingIcon || isBalanced) && <IconBox>{headingIcon}</IconBox>}
              <TitleBox>
                {typeof title === 'string' ? (
                  <TitleText
                    role={expandedContent ? undefined : 'heading'}
                    style={{ textAlign: isLeft ? 'left' : 'center' }}
                  >
                    {title}
                  </TitleText>
                ) : (
                  title
                )}
              </TitleBox>
            </Heading>
          }
          bodyContent={
            expandedContent && (
              <Content style={{ paddingHorizontal: spacing.default }}>{expandedContent}</Content>
            )
          }
        />
        {bodyContent && <Content>{bodyContent}</Content>}
        <PanelButtons {...buttons} subject={subject} />
      </Card>
    </Shadow>
  );
}
