import { View, type ViewProps } from 'react-native';

import { styled, type BrandedDivider, type Colour } from '../theme';

interface Coloured {
  readonly color: Colour;
}

const Backdrop = styled(View, { position: 'absolute', bottom: 0, width: '100%', height: 1000 });

/** The top of a page that scrolls. Pulled down, the page shows its colour above it, too. */
export const PageTop = ({ color, children, ...inputs }: ViewProps & Coloured) => (
  <View {...inputs}>
    <Backdrop style={{ backgroundColor: color }} />
    {children}
  </View>
);

const Edge = styled(View, { zIndex: 1, pointerEvents: 'none' });

interface WaveEdgeInputs extends Coloured {
  readonly divider: BrandedDivider | undefined;
}

/** The lower edge of a coloured area. Half of its wave lies over what follows. */
export const WaveEdge = ({ divider, color }: WaveEdgeInputs) =>
  divider && (
    <Edge style={{ height: divider.height / 2, backgroundColor: color }}>
      <View style={{ height: divider.height }}>
        <divider.Divider />
      </View>
    </Edge>
  );
