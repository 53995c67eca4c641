import type { Ref } from 'react';

export interface ChartSurfaceInputs {
  /** What the charting library's `init` takes. */
  readonly ref: Ref<HTMLDivElement>;
  /** Whether touches zoom, pan and open tooltips. */
  readonly handleGesture: boolean;
}
