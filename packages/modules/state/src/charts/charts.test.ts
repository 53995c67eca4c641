import { expect, test } from 'vitest';

import { measurementRecords } from '../measurements';
import { createReduxStore } from '../store';
import { availableChartsSelector, chartsFrontendActions, type AvailableChart } from '.';

const categoryOf = (id: string, order: number) => ({ id, name: id, order });

const chartOf = (category: AvailableChart['category']): AvailableChart => ({
  id: category.id,
  name: category.name,
  category,
  yAxis: { range: { type: 'dynamic' } },
  hasPoints: () => false,
  getPoints: () => [],
  getTooltip: () => '',
  forceRerenderSelector: () => 0,
  records: measurementRecords,
});

test('categories stand in their order, and one without charts goes', () => {
  const store = createReduxStore();
  const [first, second] = [categoryOf('first', 1), categoryOf('second', 2)];
  const offer = (category: typeof first, charts: AvailableChart[]) =>
    store.dispatch(chartsFrontendActions.availabilityChanged({ category, charts }));
  const offered = () => [...availableChartsSelector(store.getState()).keys()];

  offer(second, [chartOf(second)]);
  offer(first, [chartOf(first)]);
  expect(offered()).toEqual(['first', 'second']);
  expect(() => offer(first, [chartOf(second)])).toThrow('same category. Category id: first');
  offer(first, []);
  expect(offered()).toEqual(['second']);
});
