import { IllegalStateError } from '@ql/core/errors';

import { reducer, withEntry, withoutEntry } from '../kit';
import { chartsFrontendActions, type AvailableChart } from './actions';

export interface ChartsFrontendState {
  /** By the id of their category, in the order of the categories. */
  readonly available: ReadonlyMap<string, readonly AvailableChart[]>;
}

const initial: ChartsFrontendState = { available: new Map() };

const orderOf = ([chart]: readonly AvailableChart[]) => chart?.category.order ?? 0;

export const chartsFrontendReducer = reducer<ChartsFrontendState>(initial, (when) => {
  when(chartsFrontendActions.availabilityChanged, ({ available }, { category: { id }, charts }) => {
    if (charts.some(({ category }) => category.id !== id)) {
      throw new IllegalStateError(`All charts should be of same category. Category id: ${id}`);
    }
    if (charts.length === 0) return { available: withoutEntry(available, id) };
    const changed = [...withEntry(available, id, charts)];
    return { available: new Map(changed.sort(([, a], [, b]) => orderOf(a) - orderOf(b))) };
  });
});
