import type { PointerEvent, SyntheticEvent } from 'react';

import thumb from './assessment_slider_thumb.png';
import { layoutOf, SLIDER_THICKNESS } from './layout';
import { useSlides } from './slides';
import type { SliderInputs } from './types';

const thumbStyle = `
  appearance: none;
  width: ${SLIDER_THICKNESS}px;
  height: ${SLIDER_THICKNESS}px;
  border: none;
  background: url(${thumb.uri}) center / contain no-repeat;
`;

// Only a style sheet reaches the thumb.
const styleSheet = `
  .ql-slider { appearance: none; display: block; position: relative; margin: 0; background: none; cursor: pointer; border-radius: ${SLIDER_THICKNESS}px; }
  .ql-slider::-webkit-slider-thumb { ${thumbStyle} }
  .ql-slider::-moz-range-thumb { ${thumbStyle} }
`;

/** Keys that choose the lowest point, or the one that is shown. */
const LOWEST = ['Home', 'ArrowDown', 'ArrowLeft', 'PageDown', 'Enter', ' '];

const fingerOf = ({ pointerId, pageX, pageY }: PointerEvent) => ({
  identifier: pointerId,
  pageX,
  pageY,
});

const valueOf = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) =>
  currentTarget.valueAsNumber;

export function Slider(inputs: SliderInputs) {
  const { box, track } = layoutOf(inputs);
  const slides = useSlides(inputs);
  const end = (event: PointerEvent<HTMLInputElement>, isTaken = false) => {
    slides.leave(fingerOf(event), isTaken);
    slides.complete(valueOf(event));
  };
  return (
    <div style={box}>
      <style href="ql-slider" precedence="default">
        {styleSheet}
      </style>
      <input
        className="ql-slider"
        type="range"
        aria-label={inputs.accessibilityLabel}
        aria-valuetext={inputs.valueText}
        aria-orientation={inputs.direction}
        min={inputs.minimum}
        max={inputs.maximum}
        step={inputs.step}
        value={inputs.value}
        // Left to the browser, an upright slide would scroll the page.
        style={{ ...track, touchAction: inputs.direction === 'vertical' ? 'none' : 'pan-y' }}
        onPointerDown={(event) => {
          // A mouse scrolls by its wheel, and may leave the slider on its way.
          if (event.pointerType !== 'mouse') slides.touch(fingerOf(event));
          slides.start();
        }}
        onPointerMove={(event) => slides.move(fingerOf(event))}
        onChange={(event) => slides.change(valueOf(event))}
        onKeyDown={(event) => {
          // A browser tells of no change where the thumb lies already.
          if (inputs.value !== inputs.minimum || !LOWEST.includes(event.key)) return;
          event.preventDefault();
          slides.change(inputs.minimum);
        }}
        onPointerUp={(event) => end(event)}
        onPointerCancel={(event) => end(event, true)}
      />
    </div>
  );
}
