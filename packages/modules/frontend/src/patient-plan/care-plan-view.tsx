import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { CarePlan, PatientPlan } from '@ql/domain/patient-plan';
import { useState } from 'react';
import { View } from 'react-native';

import { IconArrowBulletDown, IconArrowBulletUp, IconClinician } from '../drawings';
import { brandColors, styled, useTheme } from '../theme';
import { Bold, defaultDropShadow, Text, ThemedPressable } from '../widgets';
import { useTakesMoreLines } from './long-text';

export const PlanHeading = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: brandColors.deepBlue,
}));

const Section = styled(View, {}, (_, { layout, primitives }) => ({
  gap: primitives.spacing.small,
  paddingHorizontal: layout.screenPadding,
}));

const Card = styled(View, defaultDropShadow, (_, { primitives: { colors, corners } }) => ({
  borderRadius: corners.larger,
  backgroundColor: colors.white,
}));

const Row = styled(View, { flexDirection: 'row' }, (_, { primitives: { spacing } }) => ({
  gap: spacing.default,
  padding: spacing.default,
}));

const Words = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.default,
  ...font.italic,
  color: text.defaultColor,
}));

const Written = styled(Bold, {}, (_, { primitives }) => primitives.font.size.small);

interface CarePlanViewInputs extends Pick<PatientPlan, 'whenAcknowledged' | 'whenUpdatedInApp'> {
  readonly carePlan: CarePlan;
  readonly expandCarePlan: object | undefined;
}

/** The clinician's summary. A long one is folded, unless the patient has still to see it. */
export function CarePlanView({
  carePlan,
  whenAcknowledged,
  whenUpdatedInApp,
  expandCarePlan,
}: CarePlanViewInputs) {
  const { text, primitives } = useTheme();
  const [isCollapsed, setCollapsed] = useState(whenAcknowledged !== undefined);
  const [lastReason, setLastReason] = useState<object>();
  const reasonToOpen = whenAcknowledged ? expandCarePlan : (whenUpdatedInApp ?? expandCarePlan);
  if (reasonToOpen !== lastReason) {
    setLastReason(reasonToOpen);
    if (reasonToOpen) setCollapsed(false);
  }
  const { takesMoreLines, onLayout } = useTakesMoreLines(
    4,
    primitives.font.size.default.lineHeight,
  );

  const [section] = carePlan.sections;
  if (!section) return null;
  const Arrow = isCollapsed ? IconArrowBulletDown : IconArrowBulletUp;
  const content = (
    <Row>
      <IconClinician width={30} height={30} fill={brandColors.red} />
      <View style={{ flex: 1 }} onLayout={onLayout}>
        <Words numberOfLines={takesMoreLines && isCollapsed ? 2 : undefined}>
          {section.clinicalDescription}
          {'\n\n'}
          <Written>{formatDate(section.whenUpdated, StandardDateFormat.LongDateWithYear)}</Written>
        </Words>
      </View>
      {takesMoreLines && <Arrow width={15} height={15} fill={text.defaultColor} />}
    </Row>
  );
  return (
    <Section>
      <PlanHeading role="heading">Summary</PlanHeading>
      <Card>
        {takesMoreLines ? (
          <ThemedPressable aria-expanded={!isCollapsed} onPress={() => setCollapsed(!isCollapsed)}>
            {content}
          </ThemedPressable>
        ) : (
          content
        )}
      </Card>
    </Section>
  );
}
