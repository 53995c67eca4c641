import type { PathProps } from 'react-native-svg';

import { drawn } from '../drawings/drawing';

interface Piece {
  readonly shape: string;
  readonly shade: string;
  readonly light: string;
  readonly cracks?: string;
}

interface Stool {
  readonly width: number;
  readonly height: number;
  readonly colours: Readonly<Record<'outline' | 'body' | 'shade' | 'light', string>>;
  /** Those behind come first. */
  readonly pieces: readonly Piece[];
}

const round = { strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

/** Keeps its size wherever it stands, so that the types can be compared. */
function picture({ width, height, colours, pieces }: Stool) {
  const d = pieces.map(({ shape }) => shape).join('');
  const shapes: readonly PathProps[] = [
    {
      ...round,
      d,
      fill: 'black',
      stroke: 'black',
      strokeWidth: 2,
      opacity: 0.2,
      transform: 'translate(0 1.6)',
    },
    { ...round, d, fill: 'none', stroke: colours.outline, strokeWidth: 2.4 },
    ...pieces.flatMap(({ shape, shade, light, cracks }) => [
      { ...round, d: shape, fill: colours.body, stroke: colours.shade, strokeWidth: 0.7 },
      { d: shade, fill: colours.shade },
      ...(cracks
        ? [{ ...round, d: cracks, fill: 'none', stroke: colours.outline, strokeWidth: 0.8 }]
        : []),
      { d: light, fill: colours.light },
    ]),
  ];
  return drawn(`0 0 ${width} ${height}`, () => shapes, { width, height });
}

/** From its left end. */
const lump = (x: number, y: number, width: number, height: number): Piece => {
  const [rx, ry] = [width / 2, height / 2];
  const at = (right: number, down: number) => `${x + right * width} ${y + down * height}`;
  return {
    shape: `M${x} ${y}a${rx} ${ry} 0 1 1 ${width} 0a${rx} ${ry} 0 1 1 ${-width} 0Z`,
    shade: `M${at(0.1, 0.18)}Q${at(0.5, 0.68)} ${at(0.9, 0.18)}Q${at(0.5, 0.4)} ${at(0.1, 0.18)}Z`,
    light: `M${at(0.2, -0.2)}Q${at(0.4, -0.45)} ${at(0.6, -0.3)}Q${at(0.4, -0.25)} ${at(0.2, -0.2)}Z`,
  };
};

/** From its left end. */
const softBlob = (x: number, y: number): Piece => ({
  shape: `M${x} ${y}c.2-1 1.5-2.7 2.6-3.2s2.5.4 3.8.2 2.8-1.5 4.2-1.4 3.4 1 4.4 1.8 1.7 2.2 1.4 3.2-1.8 2.4-3 2.8-2.9-.5-4.4-.4-3.1 1-4.4 1-2.6-.5-3.4-1.2-1.4-1.8-1.2-2.8Z`,
  shade: `M${x + 1.4} ${y + 1}q3.2 1.8 7.2.8t7-.4q-1.8 1.6-4.2 1.4t-4.6.4-5.4-2.2Z`,
  light: `M${x + 3} ${y - 1.6}q1.2-1.4 3.4-1.2t4-.9q-1.2 1.8-3.7 1.7t-3.7.4Z`,
});

const brown = { outline: '#4E3625', body: '#724E1A', shade: '#593E17', light: '#A97537' };

export const HardLumps = picture({
  width: 60,
  height: 25,
  colours: brown,
  pieces: [
    lump(8, 7.2, 12, 10),
    lump(23.6, 6.4, 12.6, 9.6),
    lump(40.2, 7.6, 11.6, 10),
    lump(1.6, 15.4, 11.6, 10.6),
    lump(15, 16.2, 14, 11.6),
    lump(31.2, 16, 13.2, 11.2),
    lump(46.4, 15.8, 11.8, 10.6),
  ],
});

export const LumpySausage = picture({
  width: 61.2,
  height: 28.3,
  colours: brown,
  pieces: [
    lump(11.4, 8, 11, 8),
    lump(25.4, 7, 11, 8),
    lump(39, 8, 10, 8),
    lump(4, 12.6, 15, 12),
    lump(17, 11.8, 15, 12),
    lump(30, 12, 15, 12),
    lump(42.6, 13.2, 14, 12),
    lump(2, 17.6, 11.6, 10),
    lump(11, 18.4, 14, 11.2),
    lump(23.4, 18.4, 14.4, 11.6),
    lump(35.6, 18.4, 14, 11.2),
    lump(47.4, 17.8, 11.4, 10),
    lump(20.6, 22.6, 9, 5.2),
  ],
});

export const CrackedSausage = picture({
  width: 61.3,
  height: 27.2,
  colours: brown,
  pieces: [
    {
      shape:
        'M2.5 13C2.6 10.5 3.1 6.7 5 5S10.2 2.9 14 2.6 23.3 2.7 28 3 37.8 3.7 42 4.4 50.2 5.9 53 7.4 58.4 11.5 58.6 13.5 56.8 18 54 19.4 46.3 21.3 42 22 32.8 23.1 28 23.4 16.9 24.2 13 23.6 6.4 21.8 4.6 20 2.4 15.5 2.5 13Z',
      shade: 'M5 20Q16 21.6 30 21.2T54 17.4Q50 21.6 40 22.4T14 23.2Q8 23 5 20Z',
      cracks:
        'M9.5 4L12 9 8 13.5 11 18 9 22.6M12 9L19.5 11.5 18 3.4M19.5 11.5L17.5 17.5 20.5 23M11 18L17.5 17.5M19.5 11.5L27.5 10 29 3.6M27.5 10L30.5 15.5 28 23M30.5 15.5L38.5 13.5 37 4.4M38.5 13.5L40.5 18 38 22.2M38.5 13.5L46.5 11.5 45.5 5.6M46.5 11.5L48.5 16 46.5 20.6M48.5 16L54.5 13.5 52.5 8M17.5 17.5L29.6 18M40.5 18L48.5 16M2.8 11.5L8 13.5M54.5 13.5L58 14.5',
      light:
        'M5.5 7.5Q6.5 5.6 8 5.3L8.6 6.5Q6.8 6.7 5.5 7.5ZM12.5 5Q14.5 4.2 16 4.5V5.6Q14 5.3 12.5 5ZM21 5.2Q24 4.2 27 4.8L26.6 6Q23.6 5.4 21 5.2ZM31.5 5.6Q33.5 4.8 35.5 5.4V6.6Q33.4 6 31.5 5.6ZM39.6 6.3Q41.5 5.6 43.6 6.5V7.7Q41.5 6.8 39.6 6.3ZM47.4 7.8Q49.2 7.5 50.6 8.8L51 10.2Q49.4 8.6 47.4 7.8Z',
    },
  ],
});

export const SmoothSausage = picture({
  width: 59.9,
  height: 15.1,
  colours: { ...brown, body: '#8A5B17' },
  pieces: [
    {
      shape:
        'M1.8 8.2C1.6 7.1 3.5 5.4 6 4.4S13 2.8 17 2.4 25.7 1.8 30 1.8 39 2 43 2.4 51.5 3.4 54 4.4 58.4 7.1 58.2 8.2 55.5 10.5 53 11 46.8 11.4 43 11.4 34.3 11 30 11 20.8 11.4 17 11.4 9.5 11.5 7 11 2 9.3 1.8 8.2Z',
      shade:
        'M4 9.2Q17 10.2 30 9.8T56 9.2Q50 11.2 43 11T30 10.6 17 11 4 9.2ZM13 6.8Q18 7.6 24 6.8 18 6.8 13 6.8ZM34 7.8Q40 8 46 6.8 40 7.2 34 7.8Z',
      light: 'M8 5.2Q19 3.2 30 3T51 4.8Q40 4 30 4T8 5.2Z',
    },
  ],
});

export const SoftBlobs = picture({
  width: 60,
  height: 29.3,
  colours: { outline: '#5E4722', body: '#AE7C29', shade: '#845D24', light: '#D0B25B' },
  pieces: [
    softBlob(11, 6.4),
    softBlob(32.4, 6),
    softBlob(1.8, 14.8),
    softBlob(21.6, 14.6),
    softBlob(41.2, 14.4),
    softBlob(10.4, 23.2),
    softBlob(31.6, 23),
  ],
});

export const MushyStool = picture({
  width: 59.9,
  height: 32,
  colours: { outline: '#75541F', body: '#AE8636', shade: '#966A23', light: '#E4B754' },
  pieces: [
    {
      shape:
        'M2.4 20.6C1.8 19.5 2.4 18 3.6 17.2S7.4 17.8 8.4 16.8 7.6 13.4 8.6 12.2 11.8 11.7 13.2 10.8 14.3 8.3 15.6 7.8 18.7 9 19.8 8.2 19.9 5.1 21 4 23.7 2.4 25.4 2.6 27.8 4.7 29.4 4.8 31.8 3.2 33.6 3.2 37.2 3.9 38.4 5 38.2 7.8 39.6 8.6 43.9 8 45.4 8.8 46 11.8 47.2 12.8 50.4 12.9 51.2 13.8 50 16.4 51 17.2 55.1 16.8 56.4 17.6 57.9 20.1 57.4 21.2 54.8 22.1 53.8 23 54 25.3 52.6 25.8 48.6 25 46.6 25.4 44.4 27.5 42.4 27.6 39 25.9 36.6 26 32.7 28 30.4 28 27.4 26.3 25 26.2 20.7 27.7 18.6 27.4 16.5 25 14.6 24.6 10.6 25.8 9 25.4 7.9 23.6 6.6 22.6 3 21.7 2.4 20.6Z',
      shade:
        'M20 9.4Q30 12.6 39.4 9.4 31 14.4 20 9.4ZM9 17.4Q20 20.6 30 18.4T50.6 17.4Q42 21.8 30 20.4T9 17.4ZM6.6 22.6Q18 25.6 30 25T54 23Q44 27.2 30 26.8T6.6 22.6Z',
      light:
        'M23 5.4q2-1.6 4-.2-2 0-4 .2ZM32.4 5.8q2-1.4 4 0-2 0-4 0ZM11.6 14q2.4-2.2 5.6-1.6-3 .4-5.6 1.6ZM25 13.8q3-1.6 6.4-.4-3.4 0-6.4.4ZM39 12.4q2.6-1.4 5.2.2-2.6-.2-5.2-.2ZM5 19.4q1.4-1 3-.4-1.6 0-3 .4ZM17.6 21.2q3-1.4 6.2-.2-3.2 0-6.2.2ZM34.4 21.4q3-1.6 6.4-.4-3.4 0-6.4.4ZM50.4 19.6q2-1 4 .2-2-.2-4-.2Z',
    },
  ],
});

export const LiquidStool = picture({
  width: 62,
  height: 25.4,
  colours: { outline: '#7F612D', body: '#D8B34B', shade: '#A8813B', light: '#EFE5CC' },
  pieces: [
    {
      shape:
        'M3.4 10.6C3.4 8.9 8.9 6.9 12 6.4S18.5 7.6 22 7.4 29.5 5 33 5 39.5 7.2 43 7.6 51.3 6.9 54 7.6 59.5 10.6 59.2 12 54.7 15.3 52 16 46 15.9 43 16.4 37.2 19.1 34 19.2 27.7 17.3 24 16.8 15.4 17.4 12 16.4 3.4 12.3 3.4 10.6Z',
      shade:
        'M6 11.4Q13 14.6 24 14.8 29 17.6 34 17.4T44 14.6Q53 14.6 57 12 54 15 44 15.4 36 18.6 33 18.4T24 15.8Q11 15.6 6 11.4ZM20 11.4Q27 9.4 34 11.4 27 10.6 20 11.4ZM28 13.4Q35 12 42 13.2 35 13 28 13.4Z',
      light:
        'M10 9.6Q15 7.4 21 8.8 15 8.8 10 9.6ZM30 7.4Q34 6 39 7.8 34 7.4 30 7.4ZM45 10.6Q49.5 9 54 10.6 49.5 12 45 10.6Z',
    },
    {
      shape:
        'M45 3.2C45.2 2.7 48.2 1.9 50 1.8S55.2 2.1 56 2.6 56.2 4.2 55 4.6 50.7 5.1 49 4.9 44.8 3.7 45 3.2Z',
      shade: 'M47 4.2Q51 4 54.4 3.8 51 5 47 4.2Z',
      light: 'M48 3Q51 2.2 54 3.2 51 3.2 48 3Z',
    },
    {
      shape:
        'M8 20.6C8.5 20.1 11.3 19.2 13 19.2S17.7 20.1 18 20.6 16.3 22.1 15 22.4 11.2 22.5 10 22.2 7.5 21.1 8 20.6Z',
      shade: 'M9.4 21.4Q13 21.6 16.6 21 14 22.4 9.4 21.4Z',
      light: 'M11 20.4Q13 19.6 16 20.4 13.4 20.6 11 20.4Z',
    },
  ],
});
