import { markup } from '@ql/core/formatting';
import { useId } from 'react';
import { Defs, G, LinearGradient, Path, Rect, Stop, type PathProps } from 'react-native-svg';

import { brandColors, type Colour } from '../theme/brand-colors';
import { circle, Drawing, icon, pen, roundLines, svgText, type DrawingProps } from './drawing';

const MARK_BOX = '0 0 110 87';
const mark =
  'M103.5 74A6.5 6.5 0 0 1 103.5 87H43.5A43.5 43.5 0 1 1 84.9 56.9A6.5 6.5 0 0 1 72.5 52.9A30.5 30.5 0 1 0 43.5 74Z';

const redToPurple = [
  [0.223, '#ff3345'],
  [0.267, '#f83148'],
  [0.329, '#e52b52'],
  [0.403, '#c62263'],
  [0.485, '#9a157a'],
  [0.574, '#630597'],
  [0.604, '#5000a2'],
  [1, '#5000a2'],
] as const;

function ColouredMark() {
  // Each copy has a gradient of its own: a browser finds none inside a screen that is hidden.
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="50%" x2="100%" y2="50%">
          {redToPurple.map(([offset, colour]) => (
            <Stop key={offset} offset={offset} stopColor={colour} />
          ))}
        </LinearGradient>
      </Defs>
      <Path fill={`url(#${id})`} d={mark} />
    </>
  );
}

export function IconQuenlow({ fill = 'black', ...surface }: DrawingProps) {
  return (
    <Drawing viewBox={MARK_BOX} {...surface}>
      <Path fill={fill} d={mark} />
    </Drawing>
  );
}

export function IconQuenlowColour(surface: Omit<DrawingProps, 'fill'>) {
  return (
    <Drawing viewBox={MARK_BOX} {...surface}>
      <ColouredMark />
    </Drawing>
  );
}

interface LogoProps {
  width: number;
}

const LOGO_BOX = '0 0 466 87';
const wordmark: PathProps = {
  ...roundLines,
  stroke: brandColors.purple,
  strokeWidth: 10,
  d: 'M131 43A25 25 0 1 1 181 43A25 25 0 1 1 131 43ZM163 56L179 72M201 36V52A16 16 0 0 0 233 52V36M249 52H281A16 16 0 1 0 276.3 63.3M297 68V52A16 16 0 0 1 329 52V68M345 16V68M361 52A16 16 0 1 1 393 52A16 16 0 1 1 361 52ZM409 36V55.5A12.5 12.5 0 0 0 434 55.5V44M434 55.5A12.5 12.5 0 0 0 459 55.5V36',
};

const LoginLogo = ({ width }: LogoProps) => (
  <Drawing viewBox={LOGO_BOX} width={width} height={(width * 87) / 466}>
    <ColouredMark />
    <Path {...wordmark} />
  </Drawing>
);

export const QLLoginLogo = Object.assign(LoginLogo, {
  toSvgText() {
    const stops = redToPurple.map(
      ([offset, colour]) => markup`<stop offset="${String(offset)}" stop-color="${colour}"/>`,
    );
    return svgText(
      LOGO_BOX,
      [{ fill: 'url(#mark)', d: mark }, wordmark],
      markup`<linearGradient id="mark">${stops}</linearGradient>`,
    );
  },
});

export function QLAppIcon({ width }: LogoProps) {
  const id = useId();
  return (
    <Drawing viewBox="0 0 150 150" width={width} height={width}>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="100%" x2="100%" y2="0%">
          <Stop offset={0} stopColor={brandColors.purple} />
          <Stop offset={1} stopColor={brandColors.deepBlue} />
        </LinearGradient>
      </Defs>
      <Rect width={150} height={150} rx={34} fill={`url(#${id})`} />
      <G transform="translate(20, 31.5)">
        <Path fill="white" d={mark} />
      </G>
    </Drawing>
  );
}

/** Two waves that cross and together hide the straight edge behind the middle of the divider. */
export function customWaveFactory(back: Colour, front: Colour, mirrored = false) {
  return function WaveDivider() {
    return (
      <Drawing viewBox="0 0 400 40" width="100%" height="100%" preserveAspectRatio="none">
        <G transform={mirrored ? 'translate(400, 0) scale(-1, 1)' : undefined}>
          <Path
            fill={back}
            d="M0 12C50 2 90 0 140 8S240 24 290 14S370 2 400 8V30C360 24 330 26 290 32S190 40 130 32S40 24 0 32Z"
          />
          <Path
            fill={front}
            d="M0 18C40 26 80 28 130 20S230 6 280 12S360 26 400 20V34C360 40 320 38 280 30S180 22 130 32S40 40 0 34Z"
          />
        </G>
      </Drawing>
    );
  };
}

export const IconPinchlyConnect = icon(
  'M47 82H60A10 10 0 0 0 70 72V18A10 10 0 0 0 60 8H30A10 10 0 0 0 20 18V72A10 10 0 0 0 30 82M35 30A22 22 0 0 1 35 60M55 30A22 22 0 0 0 55 60',
);
export const BackgroundPinchlyQuickLink = icon(
  `${circle(66, 22, 12)}M94 22A28 28 0 1 1 66 -6M22 0A50 50 0 0 0 90 66`,
);

const inWideBox = pen(3.5, '0 0 75 30');
export const IconNHS = inWideBox(
  'M8 2H67A6 6 0 0 1 73 8V22A6 6 0 0 1 67 28H8A6 6 0 0 1 2 22V8A6 6 0 0 1 8 2ZM15 21V9L25 21V9M33 9V21M43 9V21M33 15H43M59 10.5C57 8.5 51 8.5 51 12S60 14.5 60 18S53 21.5 50.5 19.5',
);

export const IconUKCA = icon(
  'M14 11V29A11 11 0 0 0 36 29V11M54 11V40M76 11L56 26L76 40M36 57A13 13 0 1 0 36 73M53 79L65 50L77 79M57 69H73',
);
export const IconUKCACatalogueNumber = icon(
  'M34 81H73A8 8 0 0 0 81 73V17A8 8 0 0 0 73 9H17A8 8 0 0 0 9 17V73A8 8 0 0 0 17 81M39 26L33 64M57 26L51 64M28 38H64M26 52H62',
);
export const IconUKCADateOfManufacture = icon(
  'M34 82H73A8 8 0 0 0 81 74V24A8 8 0 0 0 73 16H17A8 8 0 0 0 9 24V74A8 8 0 0 0 17 82M27 8V22M63 8V22M27 67V42L43 52V42L63 54V67Z',
);
export const IconUKCAManufacturer = icon('M30 80H80L76 11H59L56 48L33 34V48L10 34V80H14');
