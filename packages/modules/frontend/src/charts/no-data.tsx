import type { RootState } from '@ql/state/store';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { styled } from '../theme';
import { ScrollView, Text } from '../widgets';
import { MyChartsCloseButton } from './close-button';
import { NoDataChartWave } from './waves';

const months = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

const Header = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  (_, { layout }) => ({ padding: layout.screenPadding }),
);

const ScreenTitle = styled(Text, {}, (_, { navigationTheme, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.semibold,
  color: navigationTheme.colors.text,
}));

const PlotArea = styled(
  View,
  { flex: 1, overflow: 'hidden', borderLeftWidth: 1, borderBottomWidth: 1 },
  (_, { layout, primitives }) => ({
    margin: layout.screenPadding,
    borderColor: primitives.colors.black,
  }),
);

const Texts = styled(View, {}, (_, { primitives: { spacing } }) => ({
  padding: spacing.default,
  gap: spacing.small,
}));

const Title = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.larger,
  ...font.weight.bold,
}));

const Subtitle = styled(Text, {}, (_, { primitives }) => primitives.font.size.default);

const BelowWave = styled(View, { flex: 1 }, (_, { primitives }) => ({
  backgroundColor: primitives.colors.white,
}));

const Months = styled(
  View,
  { flexDirection: 'row', justifyContent: 'space-between' },
  (_, { primitives }) => ({ marginHorizontal: primitives.spacing.default }),
);

const Month = styled(Text, {}, (_, { chartTheme, primitives }) => ({
  ...primitives.font.size.smaller,
  color: chartTheme.chartColour,
}));

/** A chart without a line, for whoever has nothing on record yet. */
export function NoDataChart({ onClose }: { readonly onClose: () => void }) {
  const appName = useSelector(({ appInfo }: RootState) => appInfo.name);
  return (
    <View style={{ flex: 1 }}>
      <Header>
        <ScreenTitle role="heading">My charts</ScreenTitle>
        <MyChartsCloseButton onPress={onClose} />
      </Header>
      <PlotArea>
        <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
          <Texts>
            <Title>Looking a bit empty at the moment?</Title>
            <Subtitle>
              {`As you start to use ${appName} you'll see your activity charted here!`}
            </Subtitle>
          </Texts>
          <NoDataChartWave />
          <BelowWave />
        </ScrollView>
      </PlotArea>
      <Months aria-hidden>
        {months.map((month) => (
          <Month key={month} allowFontScaling={false}>
            {month}
          </Month>
        ))}
      </Months>
    </View>
  );
}
