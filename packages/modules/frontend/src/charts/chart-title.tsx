import type { AvailableChart } from '@ql/state/charts';
import { useWindowDimensions, View } from 'react-native';

import { styled, useTheme } from '../theme';
import { hasLargeText, Text } from '../widgets';

interface ChartTitleInputs {
  readonly chart: AvailableChart;
  readonly isSelected?: boolean;
}

const Row = styled(View, { flexDirection: 'row', flexShrink: 1 });

/**
 * On one line, where the description gives way to the rest, unless text is large or a browser's window stands upright.
 * Browsers drop a plain space at an edge.
 */
export function ChartTitle({ chart, isSelected = false }: ChartTitleInputs) {
  const { chartTheme, text, primitives } = useTheme();
  const { name, shortDescription, statusLabel } = chart;
  const { bold, regular } = primitives.font.weight;
  const look = [
    primitives.font.size.default,
    isSelected ? bold : regular,
    { color: text.defaultColor, flexShrink: 1 },
  ];
  const rigid = { flexShrink: 0 };
  const { width, height } = useWindowDimensions();
  const isOneLine = width > height && !hasLargeText();
  return (
    <Row style={{ flexWrap: isOneLine ? 'nowrap' : 'wrap' }}>
      {shortDescription === undefined ? (
        <Text adjustsFontSizeToFit style={look}>
          {name}
        </Text>
      ) : (
        <>
          <Text adjustsFontSizeToFit style={[look, bold, rigid, { color: chartTheme.chartColour }]}>
            {name}
          </Text>
          <Text numberOfLines={1} style={look}>{`\u00A0- ${shortDescription}`}</Text>
        </>
      )}
      {statusLabel !== undefined && (
        <Text style={[look, rigid, { color: primitives.colors.grey.darkest }]}>
          {`\u00A0(${statusLabel})`}
        </Text>
      )}
    </Row>
  );
}
