import { formatTime } from '@ql/core/formatting';
import {
  describePlannedDays,
  type TrackingDiaryType,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { View } from 'react-native';

import { styled } from '../theme';
import { Text } from '../widgets';
import { trackingDiaryTypeFrontendConfigFromType } from './registry';

const Fields = styled(View, {}, (_, { primitives }) => ({ gap: primitives.spacing.default }));

const Label = styled(Text, {}, (_, { diaries, primitives }) => ({
  ...primitives.font.size.small,
  color: diaries.entryLabelColor,
}));

const Value = styled(Text, {}, (_, { primitives }) => primitives.font.size.default);

interface PlanFieldsInputs {
  readonly type: TrackingDiaryType;
  readonly plan: WeeklyTrackingPlan;
}

export function PlanFields({ type, plan }: PlanFieldsInputs) {
  const { weeklyTrackingPlanActiveDaysLabel } = trackingDiaryTypeFrontendConfigFromType(type);
  const fields = [
    [weeklyTrackingPlanActiveDaysLabel, describePlannedDays(plan)],
    ['Planned time', formatTime(plan.plannedTime, 'HH:mm')],
    ['Notes', plan.notes],
  ];
  return (
    <Fields>
      {fields.map(
        ([label, value]) =>
          value && (
            <View key={label}>
              <Label>{label}</Label>
              <Value>{value}</Value>
            </View>
          ),
      )}
    </Fields>
  );
}
