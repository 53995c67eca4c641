import { View } from 'react-native';

import type { SwitchAreaInputs } from './switch-area';

const label = { display: 'contents' } as const;

export const SwitchArea = ({ style, children }: SwitchAreaInputs) => (
  <label style={label}>
    <View style={style}>{children}</View>
  </label>
);
