import type { ChartPoint } from '@ql/domain/charts';
import type { AvailableChart } from '@ql/state/charts';
import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { useReading } from '../widgets';

/** Made anew only when an input changes, out of everything as it is at that moment. */
export function useMadeFrom<Value>(
  inputs: readonly unknown[],
  make: (before?: Value) => Value,
): Value {
  const [known, setKnown] = useState(() => ({ inputs, value: make() }));
  if (inputs.every((input, place) => input === known.inputs[place])) return known.value;
  const value = make(known.value);
  setKnown({ inputs, value });
  return value;
}

/** What the chart shows, read anew whenever the chart says that it has changed. */
export function useChartPoints(chart: AvailableChart) {
  useReading(chart.records);
  const version = useSelector(chart.forceRerenderSelector);
  return useMadeFrom<readonly ChartPoint[]>([chart, version], (before = []) => {
    const points = chart.getPoints();
    // A login reads the same results again.
    const isSame =
      points.length === before.length &&
      points.every((point, place) => shallowEqual(point, before[place]));
    return isSame ? before : points;
  });
}
