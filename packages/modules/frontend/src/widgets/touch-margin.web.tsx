import type { MouseEvent } from 'react';
import { View } from 'react-native';

import type { TouchMarginInputs } from './touch-margin';

function surrounds(outer: Element, inner: Element) {
  const [around, within] = [outer.getBoundingClientRect(), inner.getBoundingClientRect()];
  return (
    around.left <= within.left &&
    around.top <= within.top &&
    around.right >= within.right &&
    around.bottom >= within.bottom
  );
}

const controls = 'input, textarea, select, [tabindex]';

/** A press on a neighbour is the neighbour's. What a control lies on, as on a tile, is none. */
const toNeighbour = {
  onClick(event: MouseEvent<HTMLElement>) {
    const { currentTarget: margin, clientX, clientY } = event;
    margin.style.pointerEvents = 'none';
    const other = document.elementFromPoint(clientX, clientY)?.closest<HTMLElement>(controls);
    margin.style.pointerEvents = '';
    const own = margin.parentElement;
    if (!own || !other || other.contains(margin) || surrounds(other, own)) return;
    event.stopPropagation();
    other.focus();
    other.click();
  },
};

/** Takes the presses around the control that it lies in. */
export function TouchMargin({ hitSlop }: TouchMarginInputs) {
  if (!hitSlop) return null;
  const sides =
    typeof hitSlop === 'number'
      ? { inset: -hitSlop }
      : {
          top: -(hitSlop.top ?? 0),
          right: -(hitSlop.right ?? 0),
          bottom: -(hitSlop.bottom ?? 0),
          left: -(hitSlop.left ?? 0),
        };
  return <View testID="touch-margin" {...toNeighbour} style={[{ position: 'absolute' }, sides]} />;
}
