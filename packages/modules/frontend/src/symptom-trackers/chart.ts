import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import type { ChartCategory } from '@ql/domain/charts';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import type { AvailableChart } from '@ql/state/charts';
import type { RootState } from '@ql/state/store';
import { symptomTrackerRecords, symptomTrackerWithIdSelector } from '@ql/state/symptom-trackers';

import { currentState, describePoint } from '../charts/current-state';

export const symptomTrackerChartCategory: ChartCategory = {
  id: 'mental-health',
  name: 'Additional symptoms',
  order: 3,
};

const none: CBTSymptomTracker['observations'] = [];

/** How intense a symptom has been. */
export function createSymptomTrackerChart({ id, symptom, end }: CBTSymptomTracker): AvailableChart {
  const { maxIntensityColor, minIntensityColor } = getGlobalContainer().get(
    FRONTEND_TYPES.Theme,
  ).cbtSymptoms;
  const observationsIn = (state: RootState) =>
    symptomTrackerWithIdSelector(state, id)?.observations ?? none;
  return {
    id,
    name: symptom.name,
    shortDescription: symptom.situation,
    statusLabel: end && 'stopped',
    category: symptomTrackerChartCategory,
    records: symptomTrackerRecords,
    yAxis: { range: { type: 'static', minInclusive: 0, maxInclusive: 10 } },
    seriesAreaGradient: { topColour: maxIntensityColor, bottomColour: minIntensityColor },
    hasPoints: () => observationsIn(currentState()).length > 0,
    getPoints: () =>
      observationsIn(currentState()).map((observation) => ({
        id: observation.id,
        when: observation.whenObserved.toInstant().toEpochMilli(),
        value: observation.intensity,
      })),
    getTooltip: (point) => describePoint(point, String(point.value)),
    forceRerenderSelector: observationsIn,
  };
}
