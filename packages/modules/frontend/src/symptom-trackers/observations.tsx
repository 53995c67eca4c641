import { eventActionsOf } from '@ql/application/analytics';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { availableChartSelector } from '@ql/state/charts';
import { latestFirst } from '@ql/state/kit';
import type { RootState } from '@ql/state/store';
import { useDispatch, useSelector } from 'react-redux';

import { lastMonth, monthUntil, RecordsOrChart, type SummaryChartCustomisation } from '../charts';
import { useMadeFrom } from '../charts/points';
import { useToday } from '../widgets';
import { symptomTrackerChartCategory } from './chart';
import { ObservationStrip } from './observation-strip';

const toggled = eventActionsOf('mental-duradu')(
  'ToggleSymptomSummaryDisplay',
  (to: 'chart' | 'records') => ({ from: to === 'chart' ? 'records' : 'chart', to }),
);

/** A stopped tracker is shown as it ended. */
function chartCustomisation({ end, observations }: CBTSymptomTracker): SummaryChartCustomisation {
  const [latest] = latestFirst(observations, ({ whenObserved }) => whenObserved);
  if (!end || !latest) return lastMonth();
  const last = latest.whenObserved;
  const label = formatDate(last, StandardDateFormat.ShortDate);
  return {
    xAxisRange: monthUntil(last),
    minXAxisLabel: formatDate(last.minusMonths(1), StandardDateFormat.ShortDate),
    hideNowMarkLine: true,
    additionalMarkLines: [{ xAxisValue: last.toInstant().toEpochMilli(), label }],
  };
}

/** How intense a symptom was, each time or as a chart. */
export function Observations({ tracker }: { readonly tracker: CBTSymptomTracker }) {
  const dispatch = useDispatch();
  const customisation = useMadeFrom([tracker, useToday()], () => chartCustomisation(tracker));
  const chart = useSelector((state: RootState) =>
    availableChartSelector(state, symptomTrackerChartCategory, tracker.id),
  );
  return (
    <RecordsOrChart
      chart={chart}
      customisation={customisation}
      onToggle={(to) => dispatch(toggled(to))}
    >
      <ObservationStrip tracker={tracker} />
    </RecordsOrChart>
  );
}
