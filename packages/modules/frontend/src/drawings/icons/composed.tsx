import type { ColorValue } from 'react-native';
import { Path, Text } from 'react-native-svg';

import { useTheme } from '../../theme/styled';
import { circle, Drawing, roundLines, type DrawingProps } from '../drawing';

interface BookmarkInCircleProps extends DrawingProps {
  flagFill?: ColorValue;
}

export function IconBookmarkInCircle({
  fill = 'black',
  flagFill = 'none',
  ...surface
}: BookmarkInCircleProps) {
  return (
    <Drawing {...surface}>
      <Path {...roundLines} stroke={fill} fill="white" d={circle(45, 45, 41)} />
      <Path
        {...roundLines}
        stroke={fill}
        fill={flagFill}
        d="M31 29A4 4 0 0 1 35 25H55A4 4 0 0 1 59 29V62.6A2 2 0 0 1 55.9 64.3L46.1 57.2A2 2 0 0 0 43.9 57.2L34.1 64.3A2 2 0 0 1 31 62.6Z"
      />
    </Drawing>
  );
}

interface ClinicianInstructionsProps extends DrawingProps {
  arrowFill?: ColorValue;
  arrowStrokeColor?: ColorValue;
}

/** A clinician, and the arrow that makes a speech bubble of the text box at the right edge. */
export function IconClinicianInstructions({
  fill = 'black',
  arrowFill = 'white',
  arrowStrokeColor = fill,
  ...surface
}: ClinicianInstructionsProps) {
  return (
    <Drawing {...surface}>
      <Path
        {...roundLines}
        stroke={fill}
        d={`${circle(30, 23, 12)}M6 78C6 57 15 46 30 46S54 57 54 78M30 59V75M22 67H38`}
      />
      <Path fill={arrowFill} d="M90 29H85L67 45L85 61H90Z" />
      <Path {...roundLines} stroke={arrowStrokeColor} d="M85 29L67 45L85 61" />
    </Drawing>
  );
}

interface POSPinProps extends DrawingProps {
  outlineColor: ColorValue;
  outlineWidth: number;
}

export function IconPOSPin({
  fill = 'white',
  outlineColor,
  outlineWidth,
  ...surface
}: POSPinProps) {
  return (
    <Drawing {...surface}>
      <Path
        fill={fill}
        stroke={outlineColor}
        strokeWidth={outlineWidth}
        strokeLinejoin="round"
        d="M45 86C38 73 14 58 14 35A31 31 0 0 1 76 35C76 58 52 73 45 86Z"
      />
    </Drawing>
  );
}

interface DownloadProgressProps extends DrawingProps {
  progressPercentage: number;
}

export function IconDownloadProgress({
  fill = 'black',
  progressPercentage,
  ...surface
}: DownloadProgressProps) {
  const { text, primitives } = useTheme();
  return (
    <Drawing {...surface}>
      <Path
        {...roundLines}
        stroke={fill}
        d="M24 79A17 17 0 0 1 22 45.2A24 24 0 0 1 68 40A19.6 19.6 0 0 1 65 79Z"
      />
      <Text
        x={45}
        y={67}
        textAnchor="middle"
        fontSize={22.5}
        fontFamily={primitives.font.weight.regular.fontFamily}
        fill={text.defaultColor}
      >
        {`${Math.round(progressPercentage)}%`}
      </Text>
    </Drawing>
  );
}
