// Everything that has a picture gets one drawn here: calm landscapes and round emblems, whose
// colours and lines follow from the name.
import { createHash } from 'node:crypto';

import { encodePng } from './png';

type Colour = readonly [number, number, number];

/** From a point to the edge, negative inside; lengths are parts of the picture's height. */
type Distance = (x: number) => (y: number) => number;

interface Shape {
  colour: Colour | ((y: number) => Colour);
  distance: Distance;
}

interface Palette {
  sky: readonly [Colour, Colour];
  sun: Colour;
  hills: readonly [Colour, Colour, Colour];
}

const rgb = (hex: number): Colour => [hex >> 16, (hex >> 8) & 255, hex & 255];

const palettes: readonly [Palette, ...Palette[]] = [
  {
    sky: [rgb(0xfbe3cf), rgb(0xf6b8a0)],
    sun: rgb(0xfff6e0),
    hills: [rgb(0x8fb0a4), rgb(0x5b8f8a), rgb(0x2f5f63)],
  },
  {
    sky: [rgb(0xcfe8f5), rgb(0xf4f1e4)],
    sun: rgb(0xffe08a),
    hills: [rgb(0xa9cbb0), rgb(0x6fa37f), rgb(0x3c6e55)],
  },
  {
    sky: [rgb(0x8fa6d6), rgb(0xf3cfd8)],
    sun: rgb(0xfff1f0),
    hills: [rgb(0x8f86b5), rgb(0x635c92), rgb(0x3d3a68)],
  },
  {
    sky: [rgb(0xffe7b0), rgb(0xfff7e2)],
    sun: rgb(0xf59b63),
    hills: [rgb(0xd9b26f), rgb(0xa98548), rgb(0x6d5a34)],
  },
];

const white = rgb(0xffffff);

/** Numbers from 0 to less than 1, always the same for a name. */
function numbersOf(name: string): (index: number) => number {
  const digest = createHash('sha256').update(name).digest();
  return (index) => (digest[index] ?? 0) / 256;
}

const pick = <Choice>(choices: readonly [Choice, ...Choice[]], part: number): Choice =>
  choices[Math.floor(part * choices.length)] ?? choices[0];

const mix = (from: Colour, to: Colour, part: number): Colour => [
  from[0] + (to[0] - from[0]) * part,
  from[1] + (to[1] - from[1]) * part,
  from[2] + (to[2] - from[2]) * part,
];

const circle =
  (centreX: number, centreY: number, radius: number): Distance =>
  (x) =>
  (y) =>
    Math.sqrt((x - centreX) ** 2 + (y - centreY) ** 2) - radius;

/** The last shape lies on top. */
function draw(width: number, height: number, shapes: readonly Shape[]): Buffer {
  const pixels = new Uint8Array(width * height * 4);
  const middleOf = (place: number) => (place + 0.5) / height;
  const layers = shapes.map(({ colour, distance }) => ({
    colours: Array.from({ length: height }, (_, row) =>
      typeof colour === 'function' ? colour(middleOf(row)) : colour,
    ),
    distance,
  }));
  for (let column = 0; column < width; column += 1) {
    const x = middleOf(column);
    const inColumn = layers.map(({ colours, distance }) => ({ colours, distance: distance(x) }));
    for (let row = 0; row < height; row += 1) {
      const y = middleOf(row);
      let colour = white;
      let opacity = 0;
      for (const { colours, distance } of inColumn) {
        const cover = Math.min(Math.max(0.5 - distance(y) * height, 0), 1);
        if (cover === 0) continue;
        const own = colours[row] ?? white;
        colour = cover === 1 || opacity === 0 ? own : mix(colour, own, cover);
        opacity = Math.max(opacity, cover);
      }
      const index = (row * width + column) * 4;
      // One by one: `set` takes as long as all the rest.
      pixels[index] = colour[0];
      pixels[index + 1] = colour[1];
      pixels[index + 2] = colour[2];
      pixels[index + 3] = opacity * 255;
    }
  }
  return encodePng(width, height, pixels);
}

/** Hills under a sun, in three rows. */
export function drawLandscape(name: string, width: number, height: number): Buffer {
  const number = numbersOf(name);
  const { sky, sun, hills } = pick(palettes, number(0));
  const breadth = width / height;
  return draw(width, height, [
    { colour: (y) => mix(...sky, y), distance: () => () => -1 },
    {
      colour: sun,
      distance: circle(breadth * (0.2 + 0.6 * number(1)), 0.2 + 0.2 * number(2), 0.09),
    },
    ...hills.map((colour, row): Shape => {
      const [start, bend] = [number(3 + row) * 6, number(6 + row)];
      const distance: Distance = (x) => {
        const waves = 0.07 * Math.sin(x * 2.2 + start) + 0.03 * Math.sin(x * (4 + bend) + start);
        return (y) => 0.5 + 0.16 * row + waves - y;
      };
      return { colour, distance };
    }),
  ]);
}

const combine =
  (choose: typeof Math.min) =>
  (...parts: Distance[]): Distance =>
  (x) => {
    const distances = parts.map((part) => part(x));
    return (y) => choose(...distances.map((distance) => distance(y)));
  };

const union = combine(Math.min);
const intersection = combine(Math.max);

const wave =
  (height: number): Distance =>
  (x) =>
  (y) =>
    Math.abs(y - height - 0.035 * Math.sin(x * 16)) - 0.028;

const leaf = intersection(
  circle(0.3, 0.3, 0.42),
  circle(0.7, 0.7, 0.42),
  // The vein.
  (x) => (y) => 0.014 - Math.abs(x + y - 1) / Math.SQRT2,
);

const peak =
  (top: number, centre: number): Distance =>
  (x) =>
  (y) =>
    Math.max(y - 0.7, top + Math.abs(x - centre) * 0.9 - y);

const bar =
  (width: number, height: number): Distance =>
  (x) =>
  (y) =>
    Math.max(Math.abs(x - 0.5) - width, Math.abs(y - 0.5) - height);

const waves = union(wave(0.36), wave(0.5), wave(0.64));
const hill = union(circle(0.66, 0.33, 0.07), peak(0.42, 0.44), peak(0.52, 0.66));
const cross = union(bar(0.08, 0.25), bar(0.25, 0.08));

const emblems: Readonly<Record<string, Distance>> = {
  riverside: waves,
  elmfield: leaf,
  hillside: hill,
};

export function drawLogo(name: string): Buffer {
  const number = numbersOf(name);
  const [, light, dark] = pick(palettes, number(0)).hills;
  const symbol = emblems[name] ?? pick([cross, leaf, waves, hill], number(1));
  return draw(320, 320, [
    { colour: light, distance: circle(0.5, 0.5, 0.49) },
    { colour: dark, distance: circle(0.5, 0.5, 0.455) },
    { colour: white, distance: intersection(symbol, circle(0.5, 0.5, 0.42)) },
  ]);
}
