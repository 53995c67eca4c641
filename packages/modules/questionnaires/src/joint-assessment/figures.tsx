import { Drawing } from '@ql/frontend/drawings';
import { useTheme } from '@ql/frontend/theme';
import { Path } from 'react-native-svg';

import type { Limb } from './joints';

/** From one round end to the other. */
type Bone = readonly [x: number, y: number, radius: number, x: number, y: number, radius: number];

/** Two straight lines, each of which touches both round ends. */
function outlineOf([x1, y1, r1, x2, y2, r2]: Bone, margin: number) {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const [along, down] = [(x2 - x1) / length, (y2 - y1) / length];
  const lean = (r1 - r2) / length;
  const upright = Math.sqrt(1 - lean ** 2);
  const touch = (x: number, y: number, radius: number, side: number) =>
    [
      x + radius * (along * lean + side * down * upright),
      y + radius * (down * lean - side * along * upright),
    ]
      .map((value) => value.toFixed(1))
      .join(' ');
  const [from, to] = [r1 + margin, r2 + margin];
  return [
    `M${touch(x1, y1, from, 1)}L${touch(x2, y2, to, 1)}`,
    `A${to} ${to} 0 ${Number(r2 > r1)} 1 ${touch(x2, y2, to, -1)}`,
    `L${touch(x1, y1, from, -1)}A${from} ${from} 0 ${Number(r1 > r2)} 1 ${touch(x1, y1, from, 1)}Z`,
  ].join('');
}

const silhouetteOf = (bones: readonly Bone[], margin = 0) =>
  bones.map((bone) => outlineOf(bone, margin)).join('');

/** Turned over: what was at 0 is at `span`. */
const turned = (bones: readonly Bone[], span: number) =>
  bones.map(([x1, y1, r1, x2, y2, r2]): Bone => [span - x1, y1, r1, span - x2, y2, r2]);

interface FigureProps {
  readonly width: number;
  readonly height: number;
  readonly bones: readonly Bone[];
  readonly nails?: readonly Bone[];
}

function Figure({ width, height, bones, nails = [] }: FigureProps) {
  const { white, grey } = useTheme().primitives.colors;
  return (
    <Drawing width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <Path d={silhouetteOf(bones, 1.5)} fill={grey.base} />
      <Path d={silhouetteOf(bones)} fill={white} />
      <Path d={silhouetteOf(nails)} fill={grey.lighter} />
    </Drawing>
  );
}

const halfBody: readonly Bone[] = [
  [147.5, 35, 20, 147.5, 51, 16],
  [147.5, 60, 11, 147.5, 92, 12],
  [147.5, 89, 10, 181, 109, 14],
  [147.5, 122, 33, 147.5, 175, 27],
  [147.5, 175, 27, 147.5, 210, 33],
  [182.5, 110.5, 14.5, 210.5, 172.5, 9.5],
  [210.5, 172.5, 9.5, 224, 219, 6.5],
  [225, 222, 6.5, 229, 232, 8.5],
  [237, 225, 3, 244, 233, 2.2],
  [235, 232, 2.6, 241, 248, 2],
  [231.5, 235, 2.6, 236, 253, 2],
  [227, 236, 2.6, 230, 251, 2],
  [222.5, 234, 2.6, 224, 246, 2],
  [164, 215, 17, 174, 350, 12.5],
  [174, 350, 12.5, 176, 385, 12.5],
  [176, 385, 12.5, 175, 442, 7],
  [175, 444, 7, 184, 462, 9],
  [180, 462, 4, 181, 471, 3.5],
  [185, 464, 3, 186, 471, 2.5],
  [189, 463, 3, 190, 470, 2.3],
  [192, 462, 3, 193, 468, 2],
];

const leftHand: readonly Bone[] = [
  [94, 390, 33, 99, 328, 35],
  [104, 320, 38, 146, 215, 32],
  [98, 318, 36, 117, 200, 30],
  [94, 315, 34, 66, 222, 32],
  [128, 305, 30, 186, 262, 24],
  [188, 262, 24, 223.5, 202.5, 18],
  [223.5, 202.5, 18, 238, 162, 13],
  [162, 191, 20, 172, 116, 17],
  [172, 116, 17, 177, 62, 13],
  [117, 181, 20, 125, 104, 17],
  [125, 104, 17, 129, 42, 13],
  [78.5, 195.5, 19, 84, 114, 16],
  [84, 114, 16, 85, 58, 12],
  [42, 208, 17, 42, 147, 14],
  [42, 147, 14, 40, 98, 11],
];

const leftFoot: readonly Bone[] = [
  [137.5, 390, 40, 137.5, 307, 42],
  [139, 300, 41, 174, 155, 52],
  [136, 300, 41, 102, 190, 50],
  [193, 118, 29, 204, 45, 25],
  [160, 125, 20, 157, 60, 16.5],
  [124, 135, 20, 119, 67, 15.5],
  [92, 155, 20, 81, 88, 15.5],
  [68, 185, 20, 48, 129, 14.5],
];

const handNails: readonly Bone[] = [
  [129, 43, 8, 129, 39, 8],
  [177, 62, 8, 177.5, 58, 8],
  [85, 58, 7.5, 85, 54, 7.5],
  [40, 98, 7, 40, 94, 7],
  [236, 165, 8, 238, 161, 8],
];

const footNails: readonly Bone[] = [
  [204, 37, 13, 204, 33, 13],
  [157, 53, 8, 157, 51, 8],
  [119, 60, 7.5, 119, 58, 7.5],
  [80, 82, 7.5, 80, 80, 7.5],
  [46, 123, 7, 45, 121, 7],
];

/** Marks lie on it in a box of 300 by 488. */
export const Body = () => (
  <Figure width={300} height={488} bones={[...halfBody, ...turned(halfBody, 295)]} />
);

const closeViews = {
  hand: { height: 385, bones: leftHand, nails: handNails, span: 266 },
  foot: { height: 360, bones: leftFoot, nails: footNails, span: 263 },
};

/** Seen by the patient, from above. */
export function LimbFigure({ part, side }: Pick<Limb, 'part' | 'side'>) {
  const { height, bones, nails, span } = closeViews[part];
  const seen = (shapes: readonly Bone[]) => (side === 'left' ? shapes : turned(shapes, span));
  return <Figure width={260} height={height} bones={seen(bones)} nails={seen(nails)} />;
}
