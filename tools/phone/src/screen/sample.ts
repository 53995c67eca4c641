import type { System } from '../build/types';
import { displays } from './device';
import { Screen } from './screen';
import type { Properties, View } from './view';

let tag = 0;

const view = (name: string, properties: Properties, ...children: View[]): View => ({
  tag: ++tag,
  name,
  properties,
  children,
  instance: undefined,
});

export const box = (style: Properties, ...children: View[]) => view('RCTView', style, ...children);

export const words = (text: string, style: Properties = {}) =>
  view('RCTText', { fontSize: 16, ...style }, view('RCTRawText', { text }));

export const button = (name: string, style: Properties = {}) =>
  box({ accessible: true, role: 'button', ...style }, words(name));

/** A screen without an application. */
export function screenOf(system: System, ...children: View[]): Screen {
  const ignore = () => undefined;
  const phone = { system, display: displays[system], soon: ignore, turn: ignore };
  const screen = new Screen(phone, (value) => value);
  screen.draw([box({ flex: 1 }, ...children)]);
  return screen;
}
