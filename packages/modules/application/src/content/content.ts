import { contentActions } from '@ql/state/content';
import type { ActionCreator } from '@ql/state/kit';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import type { Action } from 'redux';
import { put, takeEvery, takeLatest, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { contentAnalyticsEventActions } from './analytics';
import { keepBookmarks } from './bookmarks';
import { answerSearch } from './indexing';
import { recordMediaConsent } from './media-consent';
import { followAssignedPackages } from './packages';
import { completeReadContentTasks } from './read-content-tasks';

function* tellAnalytics(): SagaGenerator<void> {
  function* tell<Payload>(of: ActionCreator<Payload>, event: (payload: Payload) => Action) {
    yield* takeEvery(of, function* ({ payload }) {
      yield* put(event(payload));
    });
  }

  const events = contentAnalyticsEventActions;
  yield* tell(contentActions.packageOpened, events.packageOpened);
  yield* tell(contentActions.collectionOpened, events.collectionOpened);
  yield* tell(contentActions.articleOpened, events.articleOpened);
  yield* tell(contentActions.sectionExpanded, events.sectionExpanded);
  yield* tell(contentActions.sectionCollapsed, events.sectionCollapsed);
  yield* tell(contentActions.consentGiven.success, events.mediaConsentGiven);
  yield* tell(contentActions.consentRevoked.success, events.mediaConsentRevoked);
}

/** The library: packages, bookmarks, and what the patient has agreed to or read. */
export function createContentSaga(dependencies: SagaDependencies) {
  return {
    *run() {
      yield* followAssignedPackages(dependencies);
      yield* keepBookmarks(dependencies);
      yield* recordMediaConsent(dependencies);
      yield* completeReadContentTasks(dependencies);
      yield* answerSearch();
      yield* tellAnalytics();

      yield* takeLatest(loginSuccessActionTypes, function* () {
        yield* put(contentActions.loadYouTubePlaybackConsent.request());
        yield* put(contentActions.loadBookmarks.request());
        yield* put(contentActions.loadCompletedReadContentPatientTasks.request());
      });
      yield* takeLatest(authenticationActions.logout.success, function* () {
        yield* put(contentActions.reset());
      });
    },
  };
}
