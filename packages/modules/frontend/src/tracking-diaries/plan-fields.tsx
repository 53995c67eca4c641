import { formatTime } from '@ql/core/formatting';
import {
  describePlannedDays,
  type TrackingDiaryType,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { View } from 'react-native';

import { styled } from '../theme';
import { Stack, Text } from '../widgets';
import { trackingDiaryLook } from './registry';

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
  const { weeklyTrackingPlanActiveDaysLabel } = trackingDiaryLook(type);
  const fields = [
    [weeklyTrackingPlanActiveDaysLabel, describePlannedDays(plan)],
    ['Planned time', formatTime(plan.plannedTime, 'HH:mm')],
    ['Notes', plan.notes],
  ];
  return (
    <Stack>
      {fields.map(
        ([label, value]) =>
          value && (
            <View key={label}>
              <Label>{label}</Label>
              <Value>{value}</Value>
            </View>
          ),
      )}
    </Stack>
  );
}
