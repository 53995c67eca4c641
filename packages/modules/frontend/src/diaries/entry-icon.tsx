import { View, type ColorValue } from 'react-native';

import type { IconType } from '../widgets';

const sizes = {
  Compact: { disc: 18, icon: 12 },
  Default: { disc: 25, icon: 20 },
  Large: { disc: 30, icon: 20 },
};

interface FilledEntryIconInputs {
  readonly Icon: IconType;
  readonly size: keyof typeof sizes;
  readonly background: ColorValue;
}

/** An icon on a coloured disc. */
export function FilledEntryIcon({ Icon, size, background }: FilledEntryIconInputs) {
  const { disc, icon } = sizes[size];
  return (
    <View
      style={{
        width: disc,
        height: disc,
        margin: 1,
        borderRadius: disc / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: background,
      }}
    >
      <Icon width={icon} height={icon} fill="black" />
    </View>
  );
}
