import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { BasicText } from './content';
import {
  ExpandableContainer,
  roomForFocusRing,
  type ExpandableContainerProps,
} from './expandable-container';
import { IconTitle } from './icon-title';

interface IntroductionInputs extends Pick<
  ExpandableContainerProps,
  'disabled' | 'shouldStartExpanded'
> {
  readonly heading: string;
  readonly paragraphs: readonly string[];
  /** Stays when the paragraphs are closed. */
  readonly notice?: string;
  /** Drawn while the feature has nothing else to show: the introduction then fills the screen. */
  readonly Icon?: IconType | undefined;
  /** Stands below the paragraphs, as "Find out more" does. */
  readonly children?: ReactNode;
}

const Block = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

const Body = styled(View, {}, (_, { primitives }) => ({ paddingTop: primitives.spacing.default }));

const Paragraph = styled(BasicText, { textAlign: 'center' });

/** Right below the heading while the paragraphs are closed. */
const Notice = styled(Paragraph, {}, (_, { primitives }) => ({
  marginTop: primitives.spacing.smaller,
}));

/** Together with the margin of the last paragraph, as far away as buttons are. */
const Below = styled(View, {}, (_, { primitives }) => ({ paddingTop: primitives.spacing.small }));

/** What a feature is for, above its panels. */
export function Introduction({
  heading,
  paragraphs,
  notice,
  Icon,
  disabled = false,
  shouldStartExpanded,
  children,
}: IntroductionInputs) {
  const { primitives, text } = useTheme();
  const { defaultColor } = text;
  return (
    <Block style={Icon && { flexGrow: 1 }}>
      <ExpandableContainer
        disabled={disabled}
        style={roomForFocusRing}
        shouldStartExpanded={shouldStartExpanded}
        headingContent={
          <IconTitle
            icon={Icon && <Icon width={60} height={60} fill={defaultColor} />}
            gap={primitives.spacing.default}
            role={disabled ? 'heading' : undefined}
            style={[
              primitives.font.size.large,
              primitives.font.weight.bold,
              { color: defaultColor },
            ]}
          >
            {heading}
          </IconTitle>
        }
        bodyContent={
          <Body>
            {paragraphs.map((paragraph) => (
              <Paragraph key={paragraph}>{paragraph}</Paragraph>
            ))}
            {children && <Below>{children}</Below>}
          </Body>
        }
      />
      {notice && <Notice>{notice}</Notice>}
    </Block>
  );
}
