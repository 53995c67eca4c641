import { drawn } from '../drawings/drawing';
import type { Colour } from '../theme';

const BOX = '0 0 90 90';

const LINE = 7;
const RADIUS = 41;
const LENGTH = 2 * Math.PI * RADIUS;
const ring = `M45 4a${RADIUS} ${RADIUS} 0 1 1 0 82a${RADIUS} ${RADIUS} 0 1 1 0 -82`;

/** An urge: a ring that is closed at the highest level. */
export const urgeRing = (level: number, highest: number, colour: Colour) =>
  drawn(BOX, () => [
    { fill: 'white', stroke: colour, strokeOpacity: 0.2, strokeWidth: LINE, d: ring },
    {
      fill: 'none',
      stroke: colour,
      strokeWidth: LINE,
      strokeDasharray: [(LENGTH * level) / highest, LENGTH],
      d: ring,
    },
  ]);

const drop = 'M45 19C52 31 62 41 62 52A17 17 0 0 1 28 52C28 41 38 31 45 19Z';
const fillings = [
  'M45 69',
  'M28 52A17 17 0 0 0 62 52Z',
  'M56.2 36C59.5 41.3 62 46.5 62 52A17 17 0 0 1 28 52C28 46.5 30.5 41.3 33.8 36Z',
  drop,
];

/** A leak: a drop that is full at the highest of four levels. */
export const leakDrop = (level: number, colour: Colour) =>
  drawn(BOX, () => [
    { fill: 'white', stroke: colour, strokeWidth: 5, strokeLinejoin: 'round', d: drop },
    { fill: colour, d: fillings[level] },
  ]);
