import { COMMON_TYPES, CORE_TYPES, getGlobalContainer, type Container } from '@ql/core/container';
import { LocalTime, ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Diary, DiaryEntry } from '@ql/domain/diaries';
import { SyncItemType } from '@ql/domain/outbox';
import {
  activityEnergyDiary,
  changeQuarters,
  firstQuarterOf,
  quarterOf,
} from '@ql/frontend/diaries';
import { ToolButton, ToolSection, ToolText } from '@ql/frontend/developer-tools';
import { StoredDiary } from '@ql/persistence/diaries';
import { recordForPlatform } from '@ql/persistence/outbox';
import { alert } from '@ql/platform/dialogs';
import { random } from '@ql/platform/random';
import { activeDiariesSelector, diariesActions } from '@ql/state/diaries';
import { useState } from 'react';

import { badDays, goodDays, type DummyDay } from './activity-energy-days';

const { type } = activityEnergyDiary;

/** The last day is today, and ends now. */
function entriesOf(diary: Diary, days: readonly DummyDay[], now: ZonedDateTime) {
  const current = quarterOf(now.toLocalDateTime());
  return days.flatMap((rows, place): readonly DiaryEntry[] => {
    const day = diary.whenStarts.plusDays(place);
    const end = Math.min(firstQuarterOf(day.plusDays(1)), Math.ceil(current));
    const starts = Object.keys(rows).map((time) => quarterOf(day.atTime(LocalTime.parse(time))));
    return Object.values(rows).flatMap(([energy, activity], row) => {
      const first = starts[row] ?? end;
      const count = Math.min(starts[row + 1] ?? end, end) - first;
      return changeQuarters(diary, first, count, () => ({ energy, activity })).added;
    });
  });
}

/** Takes the place of the current diary, which is finished and goes to the clinic. */
export function startDummyDiary(days: readonly DummyDay[], container: Container) {
  const store = container.get(CORE_TYPES.ReduxStore);
  const database = container.get(CORE_TYPES.Database);
  const clock = container.get(COMMON_TYPES.Clock);
  const active = () => activeDiariesSelector(store.getState());

  if (!active()) store.dispatch(diariesActions.loadActiveDiaries.request());
  const current = active()?.get(type.key);
  if (current) store.dispatch(diariesActions.finishDiary.request(current));
  if (!active() || (current && !store.getState().diaries.opened.has(current.id))) {
    throw new IllegalStateError('The current diary could not be finished');
  }

  const now = ZonedDateTime.now(clock);
  const empty: Diary = {
    id: random.uuid(),
    type,
    targetDuration: type.defaultTargetDuration,
    whenStarts: now.toLocalDate().minusDays(days.length - 1),
    whenCreated: now,
    whenLastSeen: now,
    entries: [],
  };
  const diary = { ...empty, entries: entriesOf(empty, days, now) };
  recordForPlatform(database, clock, (queue) => {
    database.create(StoredDiary, StoredDiary.from(diary));
    queue(SyncItemType.Diary_Started, diary.id);
  });
  store.dispatch(diariesActions.loadActiveDiaries.request());
}

const kinds = [
  { title: '☺️ Create good diary ☺️', days: goodDays },
  { title: '😔 Create bad diary 😔', days: badDays },
];

/** The button shows that it works before the work holds up everything. */
const UNTIL_DRAWN_MS = 10;

export function DummyActivityEnergy() {
  const [isProcessing, setProcessing] = useState(false);

  async function start(days: readonly DummyDay[]) {
    setProcessing(true);
    await new Promise((resolve) => setTimeout(resolve, UNTIL_DRAWN_MS));
    try {
      startDummyDiary(days, getGlobalContainer());
      void alert('Finished');
    } catch (error) {
      void alert('Something went wrong', String(error));
    }
    setProcessing(false);
  }

  return (
    <ToolSection title={`🏃‍➡️ ${type.name}`}>
      <ToolText withMarginBottom>
        {`Tapping one of these buttons will finish any current ${type.name} and start a new one`}
      </ToolText>
      {kinds.map(({ title, days }) => (
        <ToolButton
          key={title}
          title={title}
          isProcessing={isProcessing}
          onPress={() => void start(days)}
        />
      ))}
    </ToolSection>
  );
}
