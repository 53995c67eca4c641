import { View } from 'react-native';

import { IconEllipsis } from '../../drawings';
import { styled, useTheme } from '../../theme';
import { gridCell, liftedBox, Text, ThemedPressable } from '../../widgets';
import { EnergyUseEnum } from '../types/activity-energy-entry';
import { doingIn, sharedBy, type Quarters } from './quarters';

const Label = styled(
  Text,
  { flexShrink: 1 },
  ({ isEmphasised }: { isEmphasised: boolean }, { primitives: { colors, font } }) => ({
    ...font.size.small,
    ...(isEmphasised && font.weight.semibold),
    color: isEmphasised ? colors.black : colors.grey.darkest,
  }),
);

interface ActivityButtonInputs {
  /** The beginning, as it is spoken. */
  readonly time: string;
  readonly quarters: Quarters;
  readonly isFinished: boolean;
  readonly onChoose: () => void;
  readonly onShowQuarters: () => void;
}

/** "Exercise, Work"; sleep counts as one. */
function namesOf(quarters: Quarters): readonly string[] {
  const names = quarters
    .map(doingIn)
    .map(({ energy, activity }) =>
      energy === EnergyUseEnum.Sleep ? energy.description : activity,
    );
  return [...new Set(names)].filter((name) => name !== undefined);
}

/** What the patient was doing, and the way to change it. */
export function ActivityButton({
  time,
  quarters,
  isFinished,
  onChoose,
  onShowQuarters,
}: ActivityButtonInputs) {
  const { colors, corners, spacing } = useTheme().primitives;
  const { energy, activity, isMixed } = sharedBy(quarters);
  const names = namesOf(quarters);
  const label = names.join(',\u00a0') || (isFinished ? '' : 'Select');
  const canChoose = !isFinished && energy !== EnergyUseEnum.Sleep;
  const press = isMixed ? label !== '' && onShowQuarters : canChoose && onChoose;

  const content = (
    <>
      <Label
        isEmphasised={!isMixed && (activity !== undefined || isFinished)}
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
      >
        {label}
      </Label>
      {press && <IconEllipsis width={17} height={17} fill={colors.grey.darkest} />}
    </>
  );
  const box = {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.smaller,
    margin: 2,
    paddingHorizontal: spacing.smaller,
    borderWidth: 1,
    borderRadius: corners.default,
  } as const;
  const { grey, white } = colors;
  return press ? (
    <ThemedPressable
      {...gridCell(false)}
      accessibilityLabel={`${time}, ${label}`}
      onPress={press}
      testID="ActivityButtonPressable"
      style={[box, liftedBox, { borderColor: grey.base, backgroundColor: white }]}
    >
      {content}
    </ThemedPressable>
  ) : (
    <View style={[box, { borderColor: grey.light, backgroundColor: grey.lightest }]}>
      {content}
    </View>
  );
}
