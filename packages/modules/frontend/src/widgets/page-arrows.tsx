import { device } from '@ql/platform/device';
import { View } from 'react-native';

import { TodayCarouselNextArrow, TodayCarouselPreviousArrow } from '../drawings';
import { styled } from '../theme/styled';
import { ThemedPressable } from './pressable';

/** Any wider, and they would keep swipes from the pages. */
const Edge = styled(View, { position: 'absolute', top: 0, bottom: 0, width: 30 });

const arrows = [
  { step: -1, word: 'Previous', Drawing: TodayCarouselPreviousArrow, edge: { left: 0 } },
  { step: 1, word: 'Next', Drawing: TodayCarouselNextArrow, edge: { right: 0 } },
];

interface PageArrowsInputs {
  /** What is on a page. */
  readonly noun: string;
  readonly page: number;
  readonly count: number;
  readonly onMove: (step: number) => void;
}

/** Lie over the edges of a `PagedList`, within the box around it. iOS turns pages by swipes alone. */
export const PageArrows = ({ noun, page, count, onMove }: PageArrowsInputs) =>
  !device.isIOS &&
  arrows
    .filter(({ step }) => page + step >= 0 && page + step < count)
    .map(({ step, word, Drawing, edge }) => (
      <Edge key={word} style={edge}>
        <ThemedPressable
          accessibilityLabel={`${word} ${noun}`}
          borderless
          rippleRadius={80}
          onPress={() => onMove(step)}
          style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}
        >
          <Drawing width={15} height={30} opacity={0.3} />
        </ThemedPressable>
      </Edge>
    ));
