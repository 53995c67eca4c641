import { chartsFrontendActions } from '@ql/state/charts';
import {
  activeSymptomTrackersSelector,
  inactiveSymptomTrackersSelector,
  symptomTrackerActions,
} from '@ql/state/symptom-trackers';
import { put, select, takeLatest } from 'typed-redux-saga';

import { createSymptomTrackerChart, symptomTrackerChartCategory } from './chart';

/** Offers a chart of each tracker, in the order of their list. */
export function* symptomTrackersFrontendSaga() {
  const changes = [
    symptomTrackerActions.loadCbtSymptomTrackers.success,
    symptomTrackerActions.startCbtSymptomTracker.success,
    symptomTrackerActions.stopCbtSymptomTracker.success,
    symptomTrackerActions.recordCbtSymptomObservation.success,
  ];
  yield* takeLatest(changes.map(String), function* () {
    const active = yield* select(activeSymptomTrackersSelector);
    const stopped = yield* select(inactiveSymptomTrackersSelector);
    yield* put(
      chartsFrontendActions.availabilityChanged({
        category: symptomTrackerChartCategory,
        charts: [...active, ...stopped].map(createSymptomTrackerChart),
      }),
    );
  });
}
