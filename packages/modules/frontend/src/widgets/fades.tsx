import { useId } from 'react';
import type { ColorValue } from 'react-native';
import { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

import { Drawing } from '../drawings/drawing';

interface FadeProps {
  readonly color: ColorValue;
  readonly height: number;
  /** Opacities by their place, from 0 at the top to 1 at the bottom. */
  readonly stops: readonly (readonly [place: number, opacity: number])[];
}

function Fade({ color, height, stops }: FadeProps) {
  const id = useId();
  return (
    <Drawing width="100%" height={height} viewBox="0 0 1 1" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={0} y2={1}>
          {stops.map(([place, opacity]) => (
            <Stop key={place} offset={place} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width={1} height={1} fill={`url(#${id})`} />
    </Drawing>
  );
}

const TOP_DROP_SHADOW_HEIGHT = 14;

const shadow: FadeProps['stops'] = [
  [0, 0.204],
  [1, 0],
];

/** The shadow that a header throws on what has scrolled under it. */
export const TopDropShadow = () => (
  <Fade color="black" height={TOP_DROP_SHADOW_HEIGHT} stops={shadow} />
);

interface Coloured {
  /** The colour behind the content. */
  readonly color: ColorValue;
}

const fromTop: FadeProps['stops'] = [
  [0, 1],
  [1, 0],
];

export const TopFade = ({ color }: Coloured) => <Fade color={color} height={25} stops={fromTop} />;

const toBottom: FadeProps['stops'] = [
  [0, 0],
  [0.9, 1],
];

export const BottomFade = ({ color }: Coloured) => (
  <Fade color={color} height={65} stops={toBottom} />
);
