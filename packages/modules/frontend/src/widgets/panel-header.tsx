import { View } from 'react-native';

import { styled } from '../theme/styled';
import { Text } from './text';

const Band = styled(View, { pointerEvents: 'none', alignItems: 'center' });

const Pill = styled(View, {}, (_, { panelHeader }) => ({
  backgroundColor: panelHeader.pillBackgroundColor,
  borderRadius: panelHeader.pillBorderRadius,
  marginVertical: panelHeader.pillMarginVertical,
  paddingHorizontal: panelHeader.pillPaddingHorizontal,
  paddingVertical: panelHeader.pillPaddingVertical,
}));

const Title = styled(Text, { textAlign: 'center' }, (_, { panelHeader, text }) => ({
  ...panelHeader.fontSize,
  color: text.defaultColor,
}));

export const PanelHeader = ({ title }: { title: string }) => (
  <Band>
    <Pill>
      <Title role="heading">{title}</Title>
    </Pill>
  </Band>
);

/** Its name in lists. */
export const SectionHeader = PanelHeader;
