import type { SagaDependencies } from '@ql/application/start-up';
import { LocalDate } from '@ql/core/dates';
import { hasEntryOn, isPastTarget } from '@ql/domain/diaries';
import { activeDiariesSelector, activeDiaryByIdSelector, diariesActions } from '@ql/state/diaries';
import { select, takeEvery } from 'typed-redux-saga';

import { getNavigationContainerRef, routing } from '../navigation';
import { keepCards } from '../today';
import { createDiaryTodayCard } from './today-card';

/** Opens a new diary, reminds of one that should be finished, and brings the others to Today. */
export function* diariesFrontendSaga({ clock }: SagaDependencies) {
  const today = () => LocalDate.now(clock);

  yield* takeEvery(diariesActions.startDiary.success, ({ payload }) => {
    const { diary, startNavigationActionType } = payload;
    if (!startNavigationActionType) return;
    const { push, replace } = routing(getNavigationContainerRef());
    const open = startNavigationActionType === 'REPLACE' ? replace : push;
    open('Diaries_ViewDiary', { id: diary.id });
  });

  // Once a day, whatever the zones of the two looks.
  yield* takeEvery(diariesActions.diaryViewed.success, function* ({ payload }) {
    const diary = yield* select(activeDiaryByIdSelector, payload.diary.id);
    const lastSeen = payload.whenLastViewed.withZoneSameInstant(clock.zone()).toLocalDate();
    if (!diary || lastSeen.equals(today()) || !isPastTarget(diary, today())) return;
    routing(getNavigationContainerRef()).navigate('Diaries_ExceededTargetDuration', {
      diaryTypeKey: diary.type.key,
    });
  });

  yield* keepCards(
    'Diaries',
    [
      diariesActions.loadActiveDiaries.success,
      diariesActions.startDiary.success,
      diariesActions.amendDiaryTargetDuration.success,
      diariesActions.finishDiary.success,
      diariesActions.abandonDiary.success,
      diariesActions.addEntries.success,
      diariesActions.updateEntries.success,
      diariesActions.deleteEntries.success,
    ],
    function* () {
      const diaries = [...((yield* select(activeDiariesSelector))?.values() ?? [])];
      return diaries
        .filter((diary) => !hasEntryOn(diary, today()))
        .map((diary) => createDiaryTodayCard(diary, today()));
    },
  );
}
