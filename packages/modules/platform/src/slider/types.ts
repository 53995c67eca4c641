export interface SliderInputs {
  readonly direction: 'horizontal' | 'vertical';
  /** Of the way along which the thumb moves. */
  readonly length: number;
  readonly minimum: number;
  readonly maximum: number;
  readonly step: number;
  /** Where the thumb stands. */
  readonly value: number;
  readonly accessibilityLabel: string;
  /** What a screen reader says for the value. */
  readonly valueText: string;
  readonly onSlidingStart: (value: number) => void;
  readonly onValueChange: (value: number) => void;
  /** Also called when a screen reader or a keyboard has changed the value without a slide. */
  readonly onSlidingComplete: (value: number) => void;
  readonly onTouchStart?: (() => void) | undefined;
  /** Also called when the system takes the touch away. */
  readonly onTouchEnd?: (() => void) | undefined;
}
