import { useId } from 'react';
import { Circle, ClipPath, Defs, Ellipse, G, Path } from 'react-native-svg';

import { Drawing } from '../../drawings/drawing';

/** The body around a site, as somebody sees it who stands before the patient, or behind. */
const outlines = {
  arm: 'M8 22C18 36 38 36 48 20M45 26V42C47 53 62 55 82 57C106 60 118 74 121 98L126 150M97 150L91 106C91 98 89 92 86 88M91 106C90 122 87 136 86 150M16 96C30 106 52 106 64 96',
  abdomen:
    'M27 0C35 28 33 48 26 72C19 98 17 124 19 150M121 0C113 28 115 48 122 72C129 98 131 124 129 150M75 72V80M20 118C48 134 100 134 128 118M136 20C136 44 142 62 146 78',
  thigh:
    'M34 18V26M112 0C120 26 123 50 119 80C116 108 108 130 106 150M40 66C58 60 82 44 102 22M40 66C46 92 52 122 54 150M40 66C37 92 31 122 29 150M134 24C128 42 128 56 131 68C134 75 140 72 141 62L142 44',
  buttocks:
    'M30 0C36 24 29 42 23 64C15 98 22 128 32 150M120 0C114 24 121 42 127 64C135 98 128 128 118 150M75 46C73 68 75 92 75 114M75 114C64 127 44 127 32 118M75 114C86 127 106 127 118 118M14 48C18 60 17 76 9 88',
};

interface SiteDrawing {
  readonly body: keyof typeof outlines;
  /** Arms and thighs are drawn for the left side of the patient. */
  readonly isMirrored?: boolean;
  /** The middle of the site. */
  readonly x: number;
  readonly y: number;
}

interface SizeInputs {
  readonly width: number;
  readonly height: number;
}

const VIEW = '0 0 150 150';

/** A place on the body, shaded in a picture of what lies around it. */
export const siteDrawing = (name: string, { body, isMirrored = false, x, y }: SiteDrawing) =>
  function SiteIcon(size: SizeInputs) {
    const id = useId();
    return (
      <Drawing
        viewBox={VIEW}
        {...size}
        accessibilityLabel={`Illustration of ${name.toLowerCase()} injection site`}
      >
        <Defs>
          <ClipPath id={id}>
            <Circle cx={75} cy={75} r={74} />
          </ClipPath>
        </Defs>
        <Circle cx={75} cy={75} r={74.5} fill="#fff" stroke="#000" />
        <G clipPath={`url(#${id})`}>
          <G transform={isMirrored ? 'matrix(-1 0 0 1 150 0)' : undefined}>
            <Ellipse cx={x} cy={y} rx={13} ry={17} fill="#B0CFAB" />
            <Path
              d={outlines[body]}
              fill="none"
              stroke="#0D3937"
              strokeWidth={2}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </G>
        </G>
      </Drawing>
    );
  };

export const NoSiteIcon = (size: SizeInputs) => (
  <Drawing viewBox={VIEW} {...size} accessibilityLabel="No injection site">
    <Circle cx={75} cy={75} r={74.5} fill="rgba(255,255,255,0.5)" stroke="#999" />
  </Drawing>
);
