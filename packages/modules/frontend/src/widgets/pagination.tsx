import { useWindowDimensions, View } from 'react-native';

import type { Colour } from '../theme/brand-colors';
import { styled } from '../theme/styled';
import { paginationWindow } from './pagination-window';

const SLOT_WIDTH = 15;

interface CarouselPaginationProps {
  numberOfDots: number;
  activeDotIndex: number;
  /** Pages on which the patient has something left to do: their dots are rings. */
  incompleteIndexes?: readonly number[];
  dotColor: Colour;
  inactiveDotColor: Colour;
}

const Band = styled(
  View,
  { height: 10, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ marginTop: primitives.spacing.default }),
);

const Slot = styled(View, { width: SLOT_WIDTH, alignItems: 'center' });

const Dot = styled(
  View,
  { borderWidth: 1 },
  ({ size, color, isRing }: { size: number; color: Colour; isRing: boolean }) => ({
    width: size,
    height: size,
    borderRadius: size,
    borderColor: color,
    backgroundColor: isRing ? 'transparent' : color,
  }),
);

export function CarouselPagination({
  numberOfDots,
  activeDotIndex,
  incompleteIndexes = [],
  dotColor,
  inactiveDotColor,
}: CarouselPaginationProps) {
  const room = Math.floor(useWindowDimensions().width / SLOT_WIDTH);
  return (
    <Band accessible role="img" aria-label={`Page ${activeDotIndex + 1} of ${numberOfDots}`}>
      {paginationWindow(numberOfDots, activeDotIndex, room).map(({ index, opacity }) => (
        <Slot key={index} style={{ opacity }}>
          <Dot
            isRing={incompleteIndexes.includes(index)}
            {...(index === activeDotIndex
              ? { size: 10, color: dotColor }
              : { size: 5, color: inactiveDotColor })}
          />
        </Slot>
      ))}
    </Band>
  );
}
