import { IllegalStateError } from '@ql/core/errors';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import {
  activeTrackingDiariesSelector,
  isLookingForDiariesSelector,
  missingDiaryTypesSelector,
  trackingDiariesActions,
} from '@ql/state/tracking-diaries';
import { delay, put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { selectReadySession, selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, ask, fetched, waitFor } from '../workflows';
import { storeDiary } from './reminders';
import { diaryRowsOf, storedDiaryOf, storeEntries, unsentStart } from './stored-diary';

const { lookForDiaries, retrieveDiaryUpdates, retrieveNewDiary } = trackingDiariesActions;

/** In milliseconds. */
const FIRST_PAUSE = 5000;

/** Finds the diary that somebody keeps on another phone. */
export function* answerForNewDiaries({ database, clock, apiClients }: SagaDependencies) {
  const platform = apiClients.trackingDiaries;
  let pause = FIRST_PAUSE;

  yield* answer(retrieveNewDiary, 'every', function* (type) {
    const [damaged] = storedDiaryOf(database, clock, type) ? [] : diaryRowsOf(database, type);
    // One that was given up before the platform had it is lost.
    if (damaged && !unsentStart(database, damaged.id)?.abandoned) {
      const { diary } = yield* ask(retrieveDiaryUpdates, damaged.id);
      return { type, newDiary: diary };
    }
    const session = yield* selectReadySession(clock);
    const summary = yield* fetched((signal) =>
      platform.getNewTrackingDiarySummary(type, ...session, signal),
    );
    const found =
      summary &&
      (yield* fetched((signal) => platform.getNewTrackingDiary(summary, ...session, signal)));
    yield* selectUser();
    pause = FIRST_PAUSE;
    // Meanwhile it may have been started here, or come by another request.
    const known = storedDiaryOf(database, clock, type);
    if (known) return { type, newDiary: known };
    if (!found) return { type };
    const [diary, entries] = found;
    return database.write(() => {
      const newDiary = storeDiary(database, clock, diary);
      storeEntries(database, newDiary.id, entries);
      return { type, newDiary, entries };
    });
  });

  yield* takeLatest(retrieveNewDiary.failure, function* ({ payload: error }) {
    // The platform has answered, but with several diaries, for example: it will do so again.
    if (error instanceof IllegalStateError) return;
    yield* delay(pause);
    pause *= 2;
    yield* waitFor(isNetworkConnectedSelector);
    yield* put(lookForDiaries());
  });
  yield* takeEvery(lookForDiaries, function* () {
    for (const { id } of (yield* select(activeTrackingDiariesSelector))?.values() ?? []) {
      yield* put(retrieveDiaryUpdates.request(id));
    }
    if (yield* select(isLookingForDiariesSelector)) return;
    for (const type of yield* select(missingDiaryTypesSelector)) {
      yield* put(retrieveNewDiary.request(type));
    }
  });
}
