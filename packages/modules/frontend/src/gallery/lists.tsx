import { LocalDate } from '@ql/core/dates';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconOutcomes } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  ActivityDate,
  BasicText,
  createSectionListDataGroupedByDay,
  FlatListWithFade,
  HistoryList,
  ScrollViewWithFade,
  SectionHeader,
  SectionListWithFade,
  ThemedPressableListItem,
  ThemedRefreshControl,
  VerticallyCenteredActivityIndicator,
} from '../widgets';
import { Example, Ground } from './section';

const entries = Array.from({ length: 60 }, (_, place) => ({
  whenRecorded: LocalDate.of(2024, 3, 5).minusDays(4 * place),
}));

const Row = styled(View, { flexDirection: 'row', alignItems: 'center', gap: 15, padding: 10 });

const Entry = ({ item }: { item: (typeof entries)[number] }) => (
  <ThemedPressableListItem onPress={() => {}}>
    <Row>
      <ActivityDate date={item.whenRecorded} />
      <BasicText style={{ flex: 1, marginBottom: 0 }}>Recorded in the morning</BasicText>
    </Row>
  </ThemedPressableListItem>
);

const keyOf = ({ whenRecorded }: (typeof entries)[number]) => whenRecorded.toString();

const records = entries.map(({ whenRecorded }) => ({
  id: whenRecorded.toString(),
  when: whenRecorded.atTime(9, 5),
}));

const whenOf = ({ when }: (typeof records)[number]) => when;

const empty = { EmptyIcon: IconOutcomes, emptyText: 'You have not recorded any measurements.' };

function Frame({ name, children }: { name: string; children: ReactNode }) {
  return (
    <Example name={name}>
      <Ground style={{ height: 300 }}>{children}</Ground>
    </Example>
  );
}

export function Lists() {
  const { colors } = useTheme().navigationTheme;
  return (
    <>
      <Frame name="SectionListWithFade, SectionHeader and ThemedPressableListItem">
        <SectionListWithFade
          sections={createSectionListDataGroupedByDay(entries, 'whenRecorded')}
          keyExtractor={keyOf}
          renderItem={Entry}
          renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
        />
      </Frame>
      <Frame name="FlatListWithFade in the mode ShadowAndFade, with a ThemedRefreshControl">
        <FlatListWithFade
          mode="ShadowAndFade"
          fadeColor={colors.background}
          data={entries}
          keyExtractor={keyOf}
          renderItem={Entry}
          refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={() => {}} />}
        />
      </Frame>
      <Frame name="ScrollViewWithFade in the mode FadeAndFade">
        <ScrollViewWithFade mode="FadeAndFade" fadeColor={colors.background}>
          {entries.slice(0, 10).map((item) => (
            <Entry key={keyOf(item)} item={item} />
          ))}
        </ScrollViewWithFade>
      </Frame>
      <Frame name="HistoryList">
        <HistoryList items={records} whenOf={whenOf} textOf={() => 'Weight'} showsTime {...empty} />
      </Frame>
      <Frame name="HistoryList without any">
        <HistoryList items={[]} whenOf={whenOf} textOf={() => ''} {...empty} />
      </Frame>
      <Frame name="VerticallyCenteredActivityIndicator">
        <VerticallyCenteredActivityIndicator />
      </Frame>
    </>
  );
}
