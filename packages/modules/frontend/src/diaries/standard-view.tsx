import {
  dayNumber,
  entriesByDay,
  isEntryDaySlotWhen,
  isFinishedDiary,
  type DiaryEntry,
} from '@ql/domain/diaries';
import { memo, useMemo } from 'react';
import { View } from 'react-native';

import { IconDiaries } from '../drawings';
import { answersInOrder } from '../questions';
import { styled, useTheme } from '../theme';
import { ConfirmButton, FlatListWithFade, NoItemsText } from '../widgets';
import { DiaryDayPicker, useShownDay } from './day-picker';
import { EntryButtons } from './entry-buttons';
import { EntryCard } from './entry-card';
import { FinishArea } from './finish-area';
import { FinishedPeriod } from './finished-period';
import { entryLook, type DiaryViewProps } from './registry';
import { useScrollToNews } from './scroll-to-news';

const Padded = styled(View, {}, (_, { layout }) => ({ paddingHorizontal: layout.screenPadding }));

const Period = styled(FinishedPeriod, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  padding: primitives.spacing.default,
}));

type AddingInputs = Pick<DiaryViewProps, 'diary' | 'onPressAddEntry'>;

/** One button, or one for each kind of entry. */
function AddButtons({ diary, onPressAddEntry }: AddingInputs) {
  const { entryTypes } = diary.type;
  const [only, ...others] = entryTypes;
  return only && others.length === 0 ? (
    <Padded>
      <ConfirmButton title="Add entry" onPress={() => onPressAddEntry(only)} />
    </Padded>
  ) : (
    <EntryButtons types={entryTypes} lookOf={entryLook} onPress={onPressAddEntry} />
  );
}

interface EntryItemInputs {
  readonly entry: DiaryEntry;
  /** Without it the entry can't be amended. */
  readonly onAmend: ((entry: DiaryEntry) => void) | undefined;
}

const EntryItem = memo(({ entry, onAmend }: EntryItemInputs) => (
  <EntryCard
    look={entryLook(entry.type)}
    when={isEntryDaySlotWhen(entry.when) ? undefined : entry.when}
    answers={answersInOrder(entry.type.questions, entry.responses)}
    onAmend={onAmend && (() => onAmend(entry))}
  />
));

const nothing: readonly DiaryEntry[] = [];

/** A diary day by day. */
export function StandardDiaryView({
  diary,
  onPressAddEntry,
  onPressEditEntry,
  onPressFinishDiary,
}: DiaryViewProps) {
  const { entries } = diary;
  const { primitives } = useTheme();
  const [day, choose] = useShownDay(diary);
  const days = useMemo(() => entriesByDay({ entries }), [entries]);
  const shown = days.get(day.toString()) ?? nothing;
  const isFinished = isFinishedDiary(diary);
  const news = useScrollToNews(entries, isFinished ? nothing : shown);
  return (
    <>
      <Padded>
        <DiaryDayPicker diary={diary} day={day} onChange={choose} />
      </Padded>
      {!isFinished && (
        <View style={{ paddingBottom: primitives.spacing.default }}>
          <AddButtons diary={diary} onPressAddEntry={onPressAddEntry} />
        </View>
      )}
      <FlatListWithFade
        {...news}
        data={shown}
        keyExtractor={({ id }) => id}
        initialNumToRender={shown.length}
        style={{ backgroundColor: primitives.colors.white }}
        contentContainerStyle={{ flexGrow: 1 }}
        renderItem={({ item }) => (
          <Padded>
            <EntryItem entry={item} onAmend={isFinished ? undefined : onPressEditEntry} />
          </Padded>
        )}
        ListHeaderComponent={isFinished ? <Period diary={diary} /> : null}
        ListEmptyComponent={
          <NoItemsText Icon={IconDiaries}>
            {`You’ve not added any entries to day ${dayNumber(diary, day)} of this diary.`}
          </NoItemsText>
        }
        below={<FinishArea diary={diary} onPressFinish={onPressFinishDiary} />}
      />
    </>
  );
}
