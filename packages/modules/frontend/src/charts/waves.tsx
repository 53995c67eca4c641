import { useId } from 'react';
import { useWindowDimensions, type ColorValue } from 'react-native';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

import { Drawing, roundLines } from '../drawings/drawing';

const rainbow = ['#ff3345', '#fa7550', '#ffda5e', '#87e5c2', '#b2e0ff', '#60c2eb', '#1e0673'];

interface WaveInputs {
  readonly width: number;
  readonly viewBox: readonly [width: number, height: number];
  /** Of the area below the line. */
  readonly fill: ColorValue;
  readonly line: string;
  readonly lineWidth: number;
}

/** A line like that of a chart, in all colours, above an area that runs into what lies below. */
function Wave({ width, viewBox: [right, bottom], fill, line, lineWidth }: WaveInputs) {
  const id = useId();
  return (
    <Drawing
      viewBox={`0 0 ${right} ${bottom}`}
      width={width}
      height={(width * bottom) / right}
      // A hairline of what lies behind would show between the two.
      style={{ alignSelf: 'center', marginBottom: -1 }}
    >
      <Defs>
        {/* Not by the box of the line: a level one has no height. */}
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={right} y2={0}>
          {rainbow.map((colour, place) => (
            <Stop key={colour} offset={place / (rainbow.length - 1)} stopColor={colour} />
          ))}
        </LinearGradient>
      </Defs>
      <Path fill={fill} d={`${line}V${bottom}H0Z`} />
      <Path {...roundLines} stroke={`url(#${id})`} strokeWidth={lineWidth} d={line} />
    </Drawing>
  );
}

export const ChartSignpostWave = ({ fill = '#fff' }: { readonly fill?: ColorValue }) => (
  <Wave
    width={useWindowDimensions().width}
    viewBox={[421, 85]}
    fill={fill}
    line="M0 66C22 66 30 48 50 50S78 72 100 68S128 34 150 38S182 70 206 64S236 22 260 26S288 58 312 50S344 6 368 10S398 36 421 28"
    lineWidth={5}
  />
);

export const NoDataChartWave = () => (
  <Wave
    width={839}
    viewBox={[839, 112]}
    fill="#fff"
    line="M0 62H318L334 48L350 62H368L384 10L406 104L428 26L446 78L458 62H480L494 50L508 62H839"
    lineWidth={6}
  />
);
