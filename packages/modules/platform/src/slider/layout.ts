import type { SliderInputs } from './types';

/** The thumb's size, too. */
export const SLIDER_THICKNESS = 79;

/** A vertical slider is a horizontal one, turned inside a box of its own. */
export function layoutOf(
  { direction, length }: Pick<SliderInputs, 'direction' | 'length'>,
  trackLength = length,
) {
  const isVertical = direction === 'vertical';
  const box = {
    width: isVertical ? SLIDER_THICKNESS : length,
    height: isVertical ? length : SLIDER_THICKNESS,
  };
  const track = {
    width: trackLength,
    height: SLIDER_THICKNESS,
    marginLeft: (box.width - trackLength) / 2,
    marginTop: (box.height - SLIDER_THICKNESS) / 2,
    // Browsers let no page scroll that is touched at a slider with any turn, not even by 0 degrees.
    ...(isVertical && { transform: 'rotate(-90deg)' }),
  };
  return { box, track };
}
