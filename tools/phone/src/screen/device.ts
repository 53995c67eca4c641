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
  readonly edges: { readonly top: number; readonly bottom: number };
}

export interface Device {
  readonly system: System;
  readonly display: Display;
}

export const displays: Readonly<Record<System, Display>> = {
  android: { width: 390, height: 844, scale: 2.75, fontScale: 1, edges: { top: 24, bottom: 24 } },
  ios: { width: 390, height: 844, scale: 3, fontScale: 1, edges: { top: 47, bottom: 34 } },
};
