import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconArrowBulletDown, IconArrowBulletNext } from '../drawings';
import { styled, useTheme } from '../theme';
import { CardText, ExpandableContainer, StyledNavButton, type IconType } from '../widgets';

export const SectionDivider = styled(View, { height: 1, width: '100%' }, (_, { primitives }) => ({
  backgroundColor: primitives.colors.grey.light,
}));

const Heading = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, theme) => ({
  padding: theme.primitives.spacing.large,
  gap: theme.primitives.spacing.large,
}));

const Body = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingTop: spacing.larger,
  paddingBottom: spacing.large,
}));

const arrow = (Icon: typeof IconArrowBulletDown) =>
  function Arrow() {
    return <Icon width={65} height={15} fill={useTheme().text.defaultColor} />;
  };
const ArrowDown = arrow(IconArrowBulletDown);
const ArrowNext = arrow(IconArrowBulletNext);

interface AccountSectionInputs {
  readonly title: string;
  readonly Icon: IconType;
  readonly shouldStartExpanded?: boolean;
  readonly children: ReactNode;
}

export function AccountSection({
  title,
  Icon,
  shouldStartExpanded = false,
  children,
}: AccountSectionInputs) {
  return (
    <>
      <ExpandableContainer
        headingContent={
          <Heading>
            <Icon width={25} height={25} fill={useTheme().text.defaultColor} />
            <CardText style={{ flex: 1 }}>{title}</CardText>
          </Heading>
        }
        bodyContent={<Body>{children}</Body>}
        shouldStartExpanded={shouldStartExpanded}
        CustomIconExpanded={ArrowDown}
        CustomIconCollapsed={ArrowNext}
      />
      <SectionDivider />
    </>
  );
}

const RowButton = styled(StyledNavButton, { marginTop: 0 });

export const AccountButton = (inputs: { readonly title: string; readonly onPress: () => void }) => (
  <RowButton fullwidth {...inputs} />
);
