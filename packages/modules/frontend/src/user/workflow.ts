import { waitFor, putAfter } from '@ql/application/workflows';
import { appNameSelector } from '@ql/state/app-info';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { userActions, userSelector } from '@ql/state/user';
import { put, select, takeLatest } from 'typed-redux-saga';

import { hasHelp } from '../information-cards';
import { keepCards, todayCardActions } from '../today';
import {
  appIntroHelpId,
  createWelcomeCard,
  readmittedTodayCard,
  readmittedTodayCardIdentifier,
  welcomeCardIdentifier,
} from './cards';

/** The cards about the patient: welcome, and back under the clinic's care. */
export function* userFrontendSaga() {
  const { acknowledgeReadmittedNotice } = userActions;
  yield* keepCards(
    readmittedTodayCardIdentifier,
    [...loginSuccessActionTypes, acknowledgeReadmittedNotice.success],
    function* () {
      const user = yield* select(userSelector);
      const isNews =
        user?.patient.isReadmitted() && !user.acknowledgements.whenReadmittedNoticeWasAcknowledged;
      return isNews ? [readmittedTodayCard] : [];
    },
  );

  yield* takeLatest(userActions.setUser, function* ({ payload: user }) {
    const appName = yield* waitFor(appNameSelector);
    if (user.acknowledgements.whenAppIntroDismissedOrAcknowledged) return;
    if (!hasHelp(appIntroHelpId)) return;
    yield* put(todayCardActions.addCards([createWelcomeCard(appName)]));
  });
  yield* putAfter(userActions.dismissOrAcknowledgeAppIntro.success, () =>
    todayCardActions.removeCards([welcomeCardIdentifier]),
  );
}
