import { device } from '@ql/platform/device';
import type { AvailableChart } from '@ql/state/charts';
import { groupBy } from '@ql/state/kit';
import { Modal, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { styled } from '../theme';
import { ScrollView, Text, themedPressableDropShadow, ThemedPressable } from '../widgets';
import { ChartTitle } from './chart-title';
import { MyChartsCloseButton } from './close-button';

interface ChartMenuInputs {
  readonly charts: readonly AvailableChart[];
  readonly selected: AvailableChart;
  readonly onSelect: (chart: AvailableChart) => void;
  readonly isOpen: boolean;
  readonly onClose: () => void;
}

const Page = styled(SafeAreaView, { flex: 1 }, (_, { primitives }) => ({
  backgroundColor: primitives.colors.grey.lightest,
}));

const Header = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap-reverse', alignItems: 'center' },
  (_, { primitives }) => ({ columnGap: primitives.spacing.default }),
);

const Title = styled(Text, { flexGrow: 1, maxWidth: '100%' }, (_, { chartTheme, primitives }) => ({
  ...primitives.font.size.large,
  ...primitives.font.weight.bold,
  flexBasis: 150 * device.fontScale(),
  color: chartTheme.chartColour,
}));

const CategoryTitle = styled(Text, {}, (_, { primitives: { font, spacing } }) => ({
  ...font.size.default,
  ...font.weight.semibold,
  marginVertical: spacing.default,
}));

const Choices = styled(View, { flexDirection: 'row', flexWrap: 'wrap' }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
}));

const Choice = styled(
  ThemedPressable,
  { maxWidth: '100%', ...themedPressableDropShadow },
  (_, { primitives: { colors, corners, spacing } }) => ({
    padding: spacing.default,
    borderRadius: corners.default,
    backgroundColor: colors.white,
  }),
);

/** All charts that show something, by their category. */
export function ChartMenu({ charts, selected, onSelect, isOpen, onClose }: ChartMenuInputs) {
  return (
    <Modal visible={isOpen} onRequestClose={onClose} supportedOrientations={['landscape']}>
      <Page>
        <ScrollView contentContainerStyle={{ paddingVertical: 30, paddingHorizontal: 25 }}>
          <Header>
            <Title role="heading">Which of your charts would you like to see?</Title>
            <MyChartsCloseButton onPress={onClose} />
          </Header>
          {Array.from(
            groupBy(charts, ({ category }) => category),
            ([{ id, name }, ofCategory]) => (
              <View key={id}>
                <CategoryTitle role="heading">{name}</CategoryTitle>
                <Choices>
                  {ofCategory.map((chart) => (
                    <Choice
                      key={chart.id}
                      accessibilityLabel={
                        chart === selected ? `${chart.name}, selected` : undefined
                      }
                      onPress={() => {
                        onSelect(chart);
                        onClose();
                      }}
                    >
                      <ChartTitle chart={chart} isSelected={chart === selected} />
                    </Choice>
                  ))}
                </Choices>
              </View>
            ),
          )}
        </ScrollView>
      </Page>
    </Modal>
  );
}
