import type { Administration } from '@ql/domain/medication';
import { userMedicationSelector } from '@ql/state/medication';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconTick } from '../drawings';
import { MedicationDetails } from '../medication';
import { styled, useTheme } from '../theme';
import {
  defaultDropShadow,
  themedPressableListItemBackground,
  ThemedPressableListItem,
} from '../widgets';

const PlainRow = styled(View, defaultDropShadow, (_, theme) =>
  themedPressableListItemBackground(theme),
);

const Parts = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, { primitives }) => ({
  padding: primitives.spacing.default,
}));

interface DoseRowInputs {
  readonly dose: Administration;
  /** Absent once the dose belongs to the report. */
  readonly onLink?: (() => void) | undefined;
}

export function DoseRow({ dose, onLink }: DoseRowInputs) {
  const { defaultColor } = useTheme().text;
  const details = (
    <View style={{ flex: 1 }}>
      <MedicationDetails event={dose} userMedications={useSelector(userMedicationSelector)} />
    </View>
  );
  if (onLink) {
    return (
      <ThemedPressableListItem testID="recent-administration-item-touchable" onPress={onLink}>
        <Parts>{details}</Parts>
      </ThemedPressableListItem>
    );
  }
  return (
    <PlainRow accessible>
      <Parts>
        {details}
        <IconTick width={30} height={30} fill={defaultColor} accessibilityLabel="Selected" />
      </Parts>
    </PlainRow>
  );
}
