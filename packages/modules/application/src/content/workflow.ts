import { contentActions } from '@ql/state/content';
import { firstScreenDrawn } from '@ql/state/sign-in';
import type { SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { putAfter } from '../workflows';
import { contentAnalyticsEventActions } from './analytics';
import { keepBookmarks } from './bookmarks';
import { answerSearch } from './indexing';
import { recordMediaConsent } from './media-consent';
import { followAssignedPackages } from './packages';
import { completeReadContentTasks } from './read-content-tasks';

function* tellAnalytics(): SagaGenerator<void> {
  const events = contentAnalyticsEventActions;
  yield* putAfter(contentActions.packageOpened, events.packageOpened);
  yield* putAfter(contentActions.collectionOpened, events.collectionOpened);
  yield* putAfter(contentActions.articleOpened, events.articleOpened);
  yield* putAfter(contentActions.sectionExpanded, events.sectionExpanded);
  yield* putAfter(contentActions.sectionCollapsed, events.sectionCollapsed);
  yield* putAfter(contentActions.consentGiven.success, events.mediaConsentGiven);
  yield* putAfter(contentActions.consentRevoked.success, events.mediaConsentRevoked);
}

/** The library: packages, bookmarks, and what the patient has agreed to or read. */
export function* contentSaga(dependencies: SagaDependencies) {
  yield* followAssignedPackages(dependencies);
  yield* keepBookmarks(dependencies);
  yield* recordMediaConsent(dependencies);
  yield* completeReadContentTasks(dependencies);
  yield* answerSearch();
  yield* tellAnalytics();

  yield* putAfter(firstScreenDrawn, () => [
    contentActions.loadYouTubePlaybackConsent.request(),
    contentActions.loadBookmarks.request(),
    contentActions.loadCompletedReadContentPatientTasks.request(),
  ]);
}
