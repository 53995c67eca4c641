import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { routing } from '../navigation';
import { brandColors, styled, useTheme, type Colour } from '../theme';
import { NavButton, Text, TopDropShadow } from '../widgets';
import { ChartSignpostWave } from './waves';

const Question = styled(Text, { width: '70%' }, (_, { layout, primitives: { font, spacing } }) => ({
  ...font.weight.semibold,
  fontSize: 0.8 * font.size.larger.fontSize,
  lineHeight: font.size.larger.lineHeight,
  marginTop: spacing.small,
  marginHorizontal: layout.screenPadding,
}));

const ButtonArea = styled(View, {}, (_, { primitives: { spacing } }) => ({
  paddingHorizontal: spacing.large,
  paddingBottom: spacing.large,
}));

interface MyChartSignpostingHeaderInputs {
  /** The colours above and below the wave. */
  readonly fills?: { readonly top?: Colour; readonly bottom?: Colour };
  readonly headerTextColor?: Colour;
  readonly hideDropShadow?: boolean;
}

/** Leads to the patient's charts. */
export function MyChartSignpostingHeader({
  fills = {},
  headerTextColor = brandColors.purple,
  hideDropShadow = false,
}: MyChartSignpostingHeaderInputs) {
  const { navigationTheme, primitives } = useTheme();
  const navigation = useNavigation();
  const { top = navigationTheme.colors.background, bottom = primitives.colors.white } = fills;
  return (
    <>
      <View style={{ backgroundColor: top }}>
        <Question style={{ color: headerTextColor }}>Want to see how you're doing?</Question>
        <ChartSignpostWave fill={bottom} />
        <ButtonArea style={{ backgroundColor: bottom }}>
          <NavButton
            title="Show my charts"
            style={{ backgroundColor: '#60c2eb', borderRadius: primitives.spacing.largest }}
            textStyle={[{ color: primitives.colors.white }, primitives.font.weight.bold]}
            onPress={() => routing(navigation).push('Charts_MyCharts')}
          />
        </ButtonArea>
      </View>
      {!hideDropShadow && <TopDropShadow />}
    </>
  );
}
