import { colour, element, escape, kebab } from './markup';
import type { Properties, View } from './view';

type Write = (value: unknown) => unknown;

const reference: Write = (name) => `url(#${String(name)})`;

const brush: Write = (value) => {
  if (typeof value !== 'object' || !value) return 'none';
  return 'brushRef' in value ? reference(value.brushRef) : colour(Reflect.get(value, 'payload'));
};

const oneOf =
  (...names: readonly string[]): Write =>
  (place) =>
    names[Number(place)];

/** What phones have as numbers and objects. */
const values: Readonly<Record<string, Write>> = {
  clipPath: reference,
  fill: brush,
  fontFamily: (name) => `${String(name)}, DMSans-Regular`,
  fillRule: oneOf('evenodd', 'nonzero'),
  gradientUnits: oneOf('objectBoundingBox', 'userSpaceOnUse'),
  matrix: (numbers) => `matrix(${String(numbers)})`,
  stroke: brush,
  strokeLinecap: oneOf('butt', 'round', 'square'),
  strokeLinejoin: oneOf('miter', 'round', 'bevel'),
};

const names: Readonly<Record<string, string>> = {
  alignmentBaseline: 'dominant-baseline',
  gradientUnits: 'gradientUnits',
  matrix: 'transform',
  name: 'id',
};

function attributesOf({ propList, font, ...properties }: Properties): Properties {
  // What isn't listed is black for phones, unless a group around it says otherwise.
  const isGiven = ([name, value]: [string, unknown]) =>
    name === 'fill'
      ? Array.isArray(propList) && propList.includes(name)
      : value !== null && value !== undefined;
  return Object.fromEntries(
    Object.entries({ ...properties, ...Object(font) })
      .filter(isGiven)
      .map(([name, value]) => [names[name] ?? kebab(name), values[name]?.(value) ?? value]),
  );
}

function* stopsOf({ gradient }: Properties) {
  if (!Array.isArray(gradient)) return;
  for (let place = 0; place < gradient.length; place += 2)
    yield element('stop', { offset: gradient[place], 'stop-color': colour(gradient[place + 1]) });
}

function viewBoxOf({ vbWidth, vbHeight, minX, minY, align, meetOrSlice }: Properties) {
  if (!vbWidth) return {};
  return {
    viewBox: [minX, minY, vbWidth, vbHeight].join(' '),
    preserveAspectRatio: `${String(align)} ${meetOrSlice ? 'slice' : 'meet'}`,
  };
}

/** One of the application's own drawings, or a part of it. */
export function drawingOf({ name, properties, children }: View, place?: Properties): string {
  const content = [
    ...stopsOf(properties),
    escape(properties.content ?? ''),
    ...children.map((child) => drawingOf(child)),
  ].join('');
  if (place) return element('svg', { ...place, ...viewBoxOf(properties) }, content);
  const tag = name === 'RNSVGGroup' ? 'g' : name.replace('RNSVG', '').toLowerCase();
  return element(tag, attributesOf(properties), content);
}
