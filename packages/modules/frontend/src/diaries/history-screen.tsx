import { boundClock } from '@ql/core/container';
import { LocalDate, type ZonedDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { FinishedDiaryOutline } from '@ql/domain/diaries';
import { diariesActions, finishedDiaryRecords } from '@ql/state/diaries';
import { useMemo } from 'react';
import { View } from 'react-native';

import { IconDiaries } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  CardTitle,
  createSectionListDataGroupedByDay,
  NoItemsText,
  SectionHeader,
  SectionListWithFade,
  ThemedPressableListItem,
  useAllRecords,
  useRequest,
} from '../widgets';
import { FinishedPeriod } from './finished-period';

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.default, padding: spacing.default }),
);

const Period = styled(FinishedPeriod, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

interface HistoryItemInputs {
  readonly diary: FinishedDiaryOutline;
  readonly onPress: () => void;
}

function HistoryItem({ diary, onPress }: HistoryItemInputs) {
  const { defaultColor } = useTheme().text;
  return (
    <ThemedPressableListItem onPress={onPress}>
      <Row>
        <IconDiaries width={28} height={28} fill={defaultColor} />
        <View style={{ flex: 1 }}>
          <CardTitle>{diary.type.name}</CardTitle>
          <Period diary={diary} />
        </View>
      </Row>
    </ThemedPressableListItem>
  );
}

function monthOf(when: ZonedDateTime): string {
  const isThisYear = when.year() === LocalDate.now(boundClock()).year();
  return formatDate(when, isThisYear ? 'MMMM' : StandardDateFormat.LongMonthWithYear);
}

/** All diaries that the patient has finished, by month. */
export function DiaryHistoryScreen({ navigation }: ScreenProps<'Diaries_ViewHistory'>) {
  const { spacing } = useTheme().primitives;
  const finished = useAllRecords(finishedDiaryRecords);
  const open = useRequest(diariesActions.openFinishedDiary);
  const sections = useMemo(
    () => createSectionListDataGroupedByDay(finished, 'whenFinished', monthOf),
    [finished],
  );
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ id }) => id}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      ListEmptyComponent={
        <NoItemsText Icon={IconDiaries}>{"You haven't completed any diaries."}</NoItemsText>
      }
      renderSectionHeader={({ section: { title } }) => <SectionHeader title={title} />}
      renderItem={({ item }) => (
        <HistoryItem
          diary={item}
          onPress={async () => {
            const { id } = item;
            if (await open(id)) routing(navigation).push('Diaries_ViewDiary', { id });
          }}
        />
      )}
    />
  );
}
