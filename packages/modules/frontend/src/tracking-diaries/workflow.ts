import type { SagaDependencies } from '@ql/application/start-up';
import { LocalDateTime } from '@ql/core/dates';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import type { RootState } from '@ql/state/store';
import { select } from 'typed-redux-saga';

import { keepCards } from '../today/keep-cards';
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
      actions.retrieveDiaryUpdates.success,
      actions.availabilityChanged,
    ],
    function* () {
      const { user, trackingDiaries } = yield* select((state: RootState) => state);
      const { active: diaries, entries, available } = trackingDiaries;
      if (!diaries || !user) return [];
      return cardsOf({ diaries, entries, available, user }, LocalDateTime.now(clock));
    },
  );
}
