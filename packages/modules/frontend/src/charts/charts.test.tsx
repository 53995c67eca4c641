import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, ZoneId } from '@ql/core/dates';
import type { ChartYAxis } from '@ql/domain/charts';
import { assessmentActions, completedAssessmentRecords } from '@ql/state/assessments';
import type { AvailableChart } from '@ql/state/charts';
import { quietly } from '@ql/state/kit';
import { measurementRecords } from '@ql/state/measurements';
import { createReduxStore } from '@ql/state/store';
import { symptomTrackerRecords } from '@ql/state/symptom-trackers';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { MyCharts } from '.';
import { lineChart } from './line-chart';

const theme = createTheme(themePrimitives);

beforeAll(() => {
  const container = new Container();
  container.bind(COMMON_TYPES.Clock, Clock.system(ZoneId.UTC));
  setGlobalContainer(container);
});

afterEach(cleanup);

const pointsOf = (values: readonly number[]) =>
  values.map((value, place) => ({ id: String(place), when: place, value }));

const chartOf = (name: string, values: readonly number[], yAxis?: ChartYAxis): AvailableChart => ({
  id: name,
  name,
  category: { id: 'scores', name: 'Scores', order: 1 },
  yAxis: yAxis ?? { range: { type: 'dynamic' } },
  hasPoints: () => values.length > 0,
  getPoints: () => pointsOf(values),
  getTooltip: ({ value }) => String(value),
  forceRerenderSelector: () => values.length,
  records: measurementRecords,
});

test.each([
  [undefined, [12], 27],
  [5, [3, 12, 7], 15],
  [5, [10], 10],
  [5, [0], 5],
  [5, [26], 27],
])('with steps of %j and the results %j the axis ends at %i', (stepSize, values, max) => {
  const range = { type: 'static', minInclusive: 0, maxInclusive: 27, stepSize } as const;
  const drawn = { chart: chartOf('', values, { range }), points: pointsOf(values), theme };
  expect(lineChart(drawn).yAxis).toMatchObject({ min: 0, max });
});

test('a point has the colour of the first zone that holds it', () => {
  const zones = [
    { minInclusive: 0, maxExclusive: 20, colour: 'green' },
    { minInclusive: 20, maxExclusive: 23, colour: () => 'orange' },
  ];
  const chart = chartOf('', [], { range: { type: 'dynamic' }, zones });
  const { color } = lineChart({ chart, points: [], theme }).series.itemStyle;
  const colours = pointsOf([19.9, 20, 23]).map((data) => color({ data }));
  expect(colours).toEqual(['green', 'orange', theme.chartTheme.chartColour]);
});

const noInsets = {
  frame: { x: 0, y: 0, width: 844, height: 390 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

function show(charts: readonly AvailableChart[]) {
  const viewed: unknown[] = [];
  const store = createReduxStore();
  const dispatch = vi.spyOn(store, 'dispatch');
  render(
    <Provider store={store}>
      <ThemeContext value={theme}>
        <SafeAreaProvider initialMetrics={noInsets}>
          <MyCharts
            charts={charts}
            request={undefined}
            onView={({ chart, isViewedAsDefaultChart }) =>
              viewed.push([chart?.name, isViewedAsDefaultChart])
            }
            onClose={() => {}}
          />
        </SafeAreaProvider>
      </ThemeContext>
    </Provider>,
  );
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  const { success } = assessmentActions.loadCompleted;
  const readAll = () => act(() => void store.dispatch(success({ extent: 'all', records: [] })));
  return { viewed, press, dispatch, readAll };
}

test('the arrows lead around all charts that show something, and each has all its records read', () => {
  const sleep = { ...chartOf('Sleep', [2]), records: symptomTrackerRecords };
  const { viewed, press, dispatch } = show([chartOf('Mood', [1]), chartOf('Weight', []), sleep]);
  press('previous chart');
  press('next chart');
  press('Mood');
  press('Mood, selected');
  expect(viewed).toEqual([
    ['Mood', true],
    ['Sleep', false],
    ['Mood', false],
  ]);
  for (const { load } of [measurementRecords, symptomTrackerRecords]) {
    expect(dispatch).toHaveBeenCalledWith(quietly(load.request('all')));
  }
});

test.each([
  ['a patient without any data is told so', [], [], [undefined, undefined]],
  ['the latest results may have no score, and those before them one', [], [7], ['FIQL', true]],
  ['what is shown already stays', [80], [7], ['Weight', true]],
])('%s once all results are read', (_, weights, earlier, view) => {
  const scores: number[] = [];
  const fiql = { ...chartOf('FIQL', scores), records: completedAssessmentRecords };
  const { viewed, readAll } = show([fiql, chartOf('Weight', weights)]);
  const isEmpty = () => !!screen.queryByText('Looking a bit empty at the moment?');
  expect(isEmpty()).toBe(false);
  scores.push(...earlier);
  readAll();
  expect([isEmpty(), viewed]).toEqual([earlier.length === 0, [view]]);
});

test('whoever has no chart of questionnaires waits for no results: the build may lack them', () => {
  show([chartOf('Weight', [])]);
  screen.getByText('Looking a bit empty at the moment?');
});
