import { LocalDateTime } from '@ql/core/dates';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { useTheme } from '../theme';
import { AddToCalendarButton, BasicText, NavButton } from '../widgets';
import { EChart } from '../widgets/chart';
import { Example } from './section';

const DAY = 24 * 60 * 60 * 1000;
const START = Date.UTC(2024, 0, 1);
const scores = [12, 9, 14, 7, 8, 3, 5, 6, 2, 4];

function ZoomableChart() {
  const { chartTheme, rag } = useTheme();
  const [width, setWidth] = useState(0);
  const [hasBands, setBands] = useState(true);
  const [range, setRange] = useState('all');

  const option = useMemo(
    () => ({
      textStyle: { fontFamily: chartTheme.fontName },
      grid: { left: 30, right: 15, top: 15, bottom: 30 },
      xAxis: { type: 'time', axisLabel: { hideOverlap: true } },
      yAxis: { type: 'value', max: 15 },
      dataZoom: [{ type: 'inside' }],
      tooltip: { trigger: 'axis', renderMode: 'richText' },
      series: [
        {
          type: 'line',
          data: scores.map((score, place) => [START + 7 * place * DAY, score]),
          color: chartTheme.chartColour,
          markArea: hasBands
            ? {
                itemStyle: { color: rag.green, opacity: 0.2 },
                data: [[{ yAxis: 0 }, { yAxis: 5 }]],
              }
            : undefined,
        },
      ],
    }),
    [chartTheme, rag, hasBands],
  );

  return (
    <Example name={`VeskEChart, zoomed to: ${range}`}>
      <View
        style={{ height: 200 }}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <EChart
          width={width}
          height={200}
          option={option}
          handleGesture
          onDataZoom={({ startValue, endValue }) =>
            setRange(`${Math.round((endValue - startValue) / DAY)} days`)
          }
        />
      </View>
      <NavButton title="Toggle the band" onPress={() => setBands(!hasBands)} />
    </Example>
  );
}

export function Charts() {
  const when = LocalDateTime.parse('2024-01-10T10:30');
  return (
    <>
      <ZoomableChart />
      <Example name="AddToCalendarButton">
        <BasicText>Clinic at 10:30</BasicText>
        <AddToCalendarButton appointmentOriginator="messaging" name="Clinic" when={when} />
      </Example>
    </>
  );
}
