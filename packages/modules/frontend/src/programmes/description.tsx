import type { ProgrammePlan } from '@ql/domain/programmes';
import { useState } from 'react';
import { View } from 'react-native';

import { IconArrowDown, IconArrowUp } from '../drawings';
import { styled, useTheme } from '../theme';
import { CentredTitle, defaultLayoutAnimation, Text, ThemedPressable } from '../widgets';
import { LeadPicture } from './lead-picture';
import { usePlanTheme } from './plan-theme';
import { PageTop } from './wave-edge';

const Texts = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
}));

const Heading = styled(
  ThemedPressable,
  { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  (_, { primitives }) => ({ gap: primitives.spacing.default }),
);

const Summary = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

interface ProgrammeDescriptionInputs {
  readonly plan: ProgrammePlan;
  /** Folded to its heading, which opens it. */
  readonly expandable?: boolean;
}

/** What a plan is about. */
export function ProgrammeDescription({ plan, expandable = false }: ProgrammeDescriptionInputs) {
  const { text, programmes } = useTheme();
  const [isOpen, setOpen] = useState(!expandable);
  const divider = usePlanTheme(plan)?.brandedDivider;
  const Arrow = isOpen ? IconArrowUp : IconArrowDown;
  return (
    <PageTop color={programmes.activeProgrammesBackgroundColor}>
      {/* It loads while it is folded, too. */}
      <View style={!isOpen && { height: 0, overflow: 'hidden' }}>
        <LeadPicture {...plan.content.leadImage} />
        {divider && (
          <View style={{ height: divider.height, marginVertical: -divider.height / 2 }}>
            <divider.Divider />
          </View>
        )}
      </View>
      <Texts style={isOpen && divider && { paddingTop: divider.height }}>
        {expandable ? (
          <View role="heading">
            <Heading
              aria-expanded={isOpen}
              onPress={() => {
                defaultLayoutAnimation(undefined, 200, 200);
                setOpen(!isOpen);
              }}
            >
              <CentredTitle style={{ flex: 1 }}>{plan.strapline}</CentredTitle>
              <Arrow width={20} height={20} fill={text.defaultColor} />
            </Heading>
          </View>
        ) : (
          <CentredTitle role="heading">{plan.strapline}</CentredTitle>
        )}
        {isOpen && <Summary>{plan.content.summary}</Summary>}
      </Texts>
    </PageTop>
  );
}
