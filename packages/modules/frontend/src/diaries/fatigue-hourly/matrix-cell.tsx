import { View } from 'react-native';

import { styled } from '../../theme';
import { Bold } from '../../widgets';
import type { ActivityLevel } from './levels';

export const ROW_HEIGHT = 40;
export const GAP = 2;

export const cellBox = { height: ROW_HEIGHT - GAP, marginTop: GAP };

const Letter = styled(Bold, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.default,
  color: colors.white,
}));

interface CellInputs {
  readonly level: ActivityLevel;
  readonly isFilled: boolean;
  readonly isEnabled: boolean;
}

const Face = styled(
  View,
  { ...cellBox, marginRight: GAP, alignItems: 'center', justifyContent: 'center' },
  ({ level, isFilled, isEnabled }: CellInputs, { primitives }) => ({
    backgroundColor: isFilled ? level.colour : primitives.colors.white,
    opacity: isFilled || isEnabled ? 1 : 0.4,
  }),
);

export const MatrixCell = (inputs: CellInputs) => (
  <Face {...inputs}>
    {inputs.isFilled && <Letter maxFontSizeMultiplier={1.3}>{inputs.level.label.charAt(0)}</Letter>}
  </Face>
);
