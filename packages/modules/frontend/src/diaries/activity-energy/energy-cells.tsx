import { View } from 'react-native';

import { styled, type Theme } from '../../theme';
import { gridCell, ThemedPressable } from '../../widgets';
import { EnergyUseEnum, type EnergyUse } from '../types/activity-energy-entry';
import { doingIn, sharedBy, type Quarters } from './quarters';

const gap = 1;

const Area = styled(View, { flex: 1, flexDirection: 'row', gap });

const WideArea = styled(ThemedPressable, { flex: 1, flexDirection: 'row', gap });

const filled = ({ fill }: { fill: EnergyUse | false }, { primitives }: Theme) => ({
  backgroundColor: fill ? fill.colour : primitives.colors.white,
});

const Cell = styled(ThemedPressable, { flex: 1 }, filled);

const Stripe = styled(View, { flex: 1 }, filled);

const testIDOf = (start: string, { propName }: EnergyUse, isChosen: boolean) =>
  `${start}-${propName.toLowerCase()}${isChosen ? '-selected' : ''}`;

interface EnergyCellsInputs {
  /** When they begin, as it is spoken. */
  readonly time: string;
  readonly quarters: Quarters;
  readonly isFinished: boolean;
  readonly onPress: (energy: EnergyUse) => void;
  readonly onShowQuarters: () => void;
}

/** The four energies of an hour or a quarter. An hour whose quarters differ only leads to them. */
export function EnergyCells({
  time,
  quarters,
  isFinished,
  onPress,
  onShowQuarters,
}: EnergyCellsInputs) {
  const { energy: shared, isMixed } = sharedBy(quarters);
  if (!isMixed) {
    return (
      <Area>
        {EnergyUseEnum.values.map((energy) => (
          <Cell
            key={energy.propName}
            {...gridCell(false)}
            role="checkbox"
            aria-checked={energy === shared}
            accessibilityLabel={`${time}, ${energy.description}`}
            disabled={isFinished}
            onPress={() => onPress(energy)}
            testID={testIDOf('cell', energy, energy === shared)}
            fill={energy === shared && energy}
          />
        ))}
      </Area>
    );
  }
  const energies = quarters.map((entry) => doingIn(entry).energy);
  const chosen = EnergyUseEnum.values.filter((energy) => energies.includes(energy));
  const names = chosen.map(({ description }) => description);
  return (
    <WideArea
      {...gridCell(false)}
      accessibilityLabel={[time, ...names, 'show 15 min intervals'].join(', ')}
      onPress={onShowQuarters}
      testID="partial-energy-pressable"
    >
      {EnergyUseEnum.values.map((energy) => (
        <View key={energy.propName} style={{ flex: 1 }}>
          {energies.map((one, place) => (
            <Stripe
              key={place}
              testID={testIDOf(`partial-energy${place * 15}`, energy, one === energy)}
              fill={one === energy && energy}
            />
          ))}
        </View>
      ))}
    </WideArea>
  );
}
