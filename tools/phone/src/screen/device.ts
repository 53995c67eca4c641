import type { System } from '../build/types';

/** The window of a phone, in points. */
export interface Display {
  readonly width: number;
  readonly height: number;
  /** How many pixels a point has in each direction. */
  readonly scale: number;
  /** What the patient has chosen for all texts: 1 is the standard. */
  readonly fontScale: number;
  /** What the system keeps for its own bars. */
  readonly edges: Readonly<Record<'bottom' | 'left' | 'right' | 'top', number>>;
}

export interface Device {
  readonly system: System;
  readonly display: Display;
}

const edgesOf = (top: number, bottom: number) => ({ top, right: 0, bottom, left: 0 });

export const displays: Readonly<Record<System, Display>> = {
  android: { width: 390, height: 844, scale: 2.75, fontScale: 1, edges: edgesOf(24, 24) },
  ios: { width: 390, height: 844, scale: 3, fontScale: 1, edges: edgesOf(47, 34) },
};

/** What the upper edge keeps lies at both sides then. */
export const onItsSide = ({ width, height, edges, ...display }: Display): Display => ({
  ...display,
  width: height,
  height: width,
  edges: { top: 0, right: edges.top, bottom: edges.bottom, left: edges.top },
});
