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
  readonly onValueChange: (value: number) => void;
  /** Also called when a screen reader or a keyboard has changed the value without a slide. */
  readonly onSlidingComplete: (value: number) => void;
  /** The finger has scrolled, and whatever value it has brought about doesn't count. */
  readonly onSlidingUndone: () => void;
  /** What could take the finger away must rest: first what scrolls along the slider, then all. */
  readonly setScrollingEnabled?: ((vertical: boolean, horizontal: boolean) => void) | undefined;
}
