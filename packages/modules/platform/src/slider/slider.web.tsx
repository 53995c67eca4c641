import type { SyntheticEvent } from 'react';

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

// Only a style sheet reaches the thumb. Left to the browser, an upright slide would scroll the page.
const styleSheet = `
  .ql-slider { appearance: none; display: block; margin: 0; background: none; touch-action: none; cursor: pointer; border-radius: ${SLIDER_THICKNESS}px; }
  .ql-slider::-webkit-slider-thumb { ${thumbStyle} }
  .ql-slider::-moz-range-thumb { ${thumbStyle} }
`;

/** Keys that choose the lowest point, or the one that is shown. */
const LOWEST = ['Home', 'ArrowDown', 'ArrowLeft', 'PageDown', 'Enter', ' '];

const valueOf = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) =>
  currentTarget.valueAsNumber;

export function Slider(inputs: SliderInputs) {
  const { onTouchStart, onTouchEnd } = inputs;
  const { box, track } = layoutOf(inputs);
  const { start, change, complete } = useSlides(inputs);
  const end = (event: SyntheticEvent<HTMLInputElement>) => {
    complete(valueOf(event));
    onTouchEnd?.();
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
        style={track}
        onPointerDown={(event) => {
          onTouchStart?.();
          start(valueOf(event));
        }}
        onChange={(event) => change(valueOf(event))}
        onKeyDown={(event) => {
          // A browser tells of no change where the thumb lies already.
          if (inputs.value !== inputs.minimum || !LOWEST.includes(event.key)) return;
          event.preventDefault();
          change(inputs.minimum);
        }}
        onPointerUp={end}
        onPointerCancel={end}
      />
    </div>
  );
}
