import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { Bold } from '../widgets';

const Column = styled(View, { alignItems: 'center' });

/** The number of a page over that of all. */
export function PageIndicator({ page, total }: { readonly page: number; readonly total: number }) {
  const { assessment, primitives } = useTheme();
  const color = assessment.footerColor;
  return (
    <Column accessible accessibilityLabel={`${page} of ${total}`} role="img">
      <Bold style={[primitives.font.size.large, { color }]}>{page}</Bold>
      <View style={{ width: 20, height: 1, backgroundColor: color }} />
      <Bold style={[primitives.font.size.small, { color }]}>{total}</Bold>
    </Column>
  );
}
