import type { Colour } from './brand-colors';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Points run from 0 to 1, from the left and from the top of the box that is filled. */
export interface ThemeGradientProps {
  readonly startColor: Colour;
  readonly endColor: Colour;
  readonly start?: Point;
  readonly end?: Point;
}

export interface SolidBackgroundProps {
  readonly backgroundColor: Colour;
}

export type ThemeBackground = SolidBackgroundProps | ThemeGradientProps;

export function isThemeGradientProps(
  value: Colour | ThemeBackground | undefined,
): value is ThemeGradientProps {
  return typeof value === 'object' && 'startColor' in value && 'endColor' in value;
}

export function isSolid(background: ThemeBackground): background is SolidBackgroundProps {
  return 'backgroundColor' in background;
}
