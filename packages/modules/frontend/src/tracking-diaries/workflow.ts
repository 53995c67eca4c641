import type { SagaDependencies } from '@ql/application/start-up';
import { putAfter } from '@ql/application/workflows';
import { LocalDateTime } from '@ql/core/dates';
import { hasFailed } from '@ql/state/failures';
import { trackingDiariesActions, trackingEntryRecords } from '@ql/state/tracking-diaries';
import type { RootState } from '@ql/state/store';
import { select } from 'typed-redux-saga';

import { keepCards, todayCardActions } from '../today';
import { cardsOf } from './today-cards';

const actions = trackingDiariesActions;

export function* trackingDiariesFrontendSaga({ clock }: SagaDependencies) {
  yield* keepCards(
    'TrackingDiaries',
    [
      actions.loadActiveDiaries.success,
      actions.loadEntries.success,
      actions.startDiary.success,
      actions.updateDiaryPlan.success,
      actions.addEntry.success,
      actions.updateEntry.success,
      actions.removeEntry.success,
      actions.retrieveNewDiary.success,
      actions.retrieveNewDiary.failure,
      actions.retrieveDiaryUpdates.success,
      actions.availabilityChanged,
    ],
    function* () {
      const state = yield* select((whole: RootState) => whole);
      const { user, trackingDiaries } = state;
      const { active: diaries } = trackingDiaries;
      if (!diaries || !user) return [];
      const hasLookFailed = hasFailed(actions.retrieveNewDiary)(state);
      return cardsOf(
        {
          ...trackingDiaries,
          entries: trackingEntryRecords.listIn(state),
          diaries,
          hasLookFailed,
          user,
        },
        LocalDateTime.now(clock),
      );
    },
  );
  yield* putAfter(todayCardActions.carouselViewed, () => actions.lookForDiaries());
}
