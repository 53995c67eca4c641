import { View } from 'react-native';

import { IconTick } from '../drawings';
import { useTheme } from '../theme';

export function DoneTick({ isDone }: { readonly isDone: boolean }) {
  const { patientPlan, primitives } = useTheme();
  const { white, grey } = primitives.colors;
  return (
    <View
      role="img"
      aria-label={isDone ? 'Marked done for the day' : 'Not marked done for the day'}
      style={{
        width: 20,
        height: 20,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 5,
        borderWidth: 1.5,
        borderColor: isDone ? patientPlan.doneColour : grey.darker,
        backgroundColor: isDone ? patientPlan.doneColour : white,
      }}
    >
      <IconTick width={17} height={17} fill={isDone ? white : grey.dark} />
    </View>
  );
}
