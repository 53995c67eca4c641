export interface ChartCategory {
  readonly id: string;
  readonly name: string;
  /** Categories are listed in ascending order. */
  readonly order: number;
}

export interface ChartPoint {
  readonly id: string;
  /** Milliseconds since the epoch. */
  readonly when: number;
  readonly value: number;
}

/** The part of the time axis that is shown, in milliseconds since the epoch. */
export interface ZoomRange {
  readonly startValue: number;
  readonly endValue: number;
}

export interface ChartZone {
  readonly minInclusive: number;
  readonly maxExclusive: number;
  readonly colour: string | (() => string);
}

export interface StaticYAxisRange {
  readonly type: 'static';
  readonly minInclusive: number;
  readonly maxInclusive: number;
  readonly stepSize?: number;
}

/** The axis follows the data. */
export interface DynamicYAxisRange {
  readonly type: 'dynamic';
}

export interface ChartYAxis {
  readonly range: StaticYAxisRange | DynamicYAxisRange;
  readonly zones?: readonly ChartZone[];
  readonly labelFormatter?: (value: number) => string;
}

export interface ChartSeriesAreaGradient {
  readonly topColour: string;
  readonly bottomColour: string;
}

/** A line chart of the patient's own data. It reads the current state whenever it is asked. */
export interface Chart<State> {
  readonly id: string;
  readonly name: string;
  readonly shortDescription?: string;
  readonly statusLabel?: string;
  readonly category: ChartCategory;
  readonly yAxis: ChartYAxis;
  readonly seriesAreaGradient?: ChartSeriesAreaGradient;
  readonly hasPoints: () => boolean;
  /** The oldest first. */
  readonly getPoints: () => readonly ChartPoint[];
  readonly getTooltip: (point: ChartPoint) => string;
  /** The chart is drawn anew when this value changes. */
  readonly forceRerenderSelector: (state: State) => unknown;
}
