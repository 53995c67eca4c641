import { readFileSync } from 'node:fs';

import { drawingOf } from './drawing';
import { fileOf } from './fonts';
import type { Point } from './geometry';
import { isField, isText, isWindow } from './layout';
import { colour, element, escape, kebab } from './markup';
import { clips, type PlacedPiece, type Scene } from './scene';
import { drawnChildren } from './seen';
import type { Properties, View } from './view';

const faces = ['Regular', 'Medium', 'Bold', 'Italic'].map((weight) => {
  const family = `DMSans-${weight}`;
  const letters = readFileSync(fileOf(family), 'base64');
  return `@font-face { font-family: ${family}; src: url(data:font/ttf;base64,${letters}) }`;
});

const rules = `
  * { position: absolute; box-sizing: border-box; border: 0 solid }
  body { margin: 0; font-family: DMSans-Regular }
  span { white-space: pre }
`;

const shadow = '0 1px 2px #0003';

/** What the system draws, not the application. */
const system = { backgroundColor: 0x44888888 };
const systemViews = /Image|Indicator|Picker|Progress|Slider|Switch|Video|WebView/;

/** What browsers call as phones do. */
const shared = /^(backgroundColor|border.*|opacity)$/;

function written(name: string, value: unknown) {
  if (/color$/i.test(name)) return colour(value);
  return typeof value === 'number' && !/opacity|scale/.test(name) ? `${value}px` : value;
}

const css = (style: Properties) =>
  Object.entries(style)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${kebab(name)}:${String(written(name, value))}`)
    .join(';');

const sharedOf = (look: Properties) =>
  Object.fromEntries(Object.entries(look).filter(([name]) => shared.test(name)));

function transformOf({ transform }: Properties) {
  if (!Array.isArray(transform)) return undefined;
  return transform
    .flatMap((step: object) => Object.entries(step))
    .map(([name, value]) => `${name}(${String(written(name, value))})`)
    .join(' ');
}

/** As browsers draw it: they know a direction only, not where it begins. */
function gradientOf(properties: Properties): Properties {
  const { colors, locations, startPoint = [0, 0], endPoint = [0, 1], borderRadii } = properties;
  if (!Array.isArray(colors)) return {};
  const [startX = 0, startY = 0, endX = 0, endY = 0] = String([startPoint, endPoint])
    .split(',')
    .map(Number);
  const stops = colors.map((color, n) =>
    Array.isArray(locations) ? `${colour(color)} ${100 * locations[n]}%` : colour(color),
  );
  const angle = Math.atan2(endX - startX, startY - endY);
  return {
    background: `linear-gradient(${angle}rad, ${stops.join()})`,
    borderRadius: properties.borderRadius ?? Number.parseFloat(String(borderRadii)),
  };
}

/** The screen as a page for browsers that needs nothing else, with each pixel of the phone. */
export function pictureOf(scene: Scene): string {
  function word({ piece, x, y, height }: PlacedPiece, [left, top]: Point) {
    const { look, fontSize, text } = piece;
    const isPlaceholder = look.placeholder && !look.text;
    const style = {
      fontStyle: look.fontStyle,
      textDecorationLine: look.textDecorationLine,
      color: isPlaceholder ? look.placeholderTextColor : look.color,
      fontFamily: look.fontFamily,
      fontSize,
      left: x - left,
      top: y - top,
      lineHeight: height,
    };
    return element('span', { style: css(style) }, escape(text));
  }

  function contentOf(view: View) {
    const {
      borderWidth = 0,
      borderLeftWidth = borderWidth,
      borderTopWidth = borderWidth,
    } = view.properties;
    const edge: Point = [Number(borderLeftWidth), Number(borderTopWidth)];
    if (isText(view) || isField(view))
      return scene.piecesOf(view).map((piece) => word(piece, edge));
    const [x, y] = scene.offsetOf(view);
    return drawnChildren(view)
      .filter((child) => !isWindow(child))
      .map((child) => box(child, [x + edge[0], y + edge[1]]));
  }

  function box(view: View, [x, y]: Point): string {
    const { name, properties } = view;
    const { left, top, width, height } = scene.boxOf(view);
    const style = css({
      ...(systemViews.test(name) && system),
      ...(name.endsWith('LinearGradient') && gradientOf(properties)),
      ...sharedOf(properties),
      left: left - x,
      top: top - y,
      width,
      height,
      overflow: clips(view) || isField(view) ? 'hidden' : undefined,
      transform: transformOf(properties),
      boxShadow: properties.shadowOpacity || properties.boxShadow ? shadow : undefined,
    });
    if (name.startsWith('RNSVG')) return drawingOf(view, { style });
    return element('div', { style }, contentOf(view).join(''));
  }

  const { width, height, scale, edges } = scene.device.display;
  const bars = {
    width,
    height,
    borderColor: system.backgroundColor,
    borderWidth: [edges.top, edges.right, edges.bottom, edges.left]
      .map((edge) => `${edge}px`)
      .join(' '),
  };
  return [
    '<!doctype html>',
    element('style', {}, [...faces, rules, `body { zoom: ${scale} }`].join('')),
    ...[...scene.views, ...(scene.modal ? [scene.modal] : [])].map((view) => box(view, [0, 0])),
    element('div', { style: css(bars) }),
  ].join('');
}
