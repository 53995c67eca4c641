import { BaseExtendableError, type JsonValue } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import {
  ConnectionError,
  HttpCommunicationError,
  OfflineError,
  UnsyncedItemError,
} from '@ql/domain/communication';
import { Synchronisation } from '@ql/domain/outbox';
import {
  AuthenticationExpiredError,
  InsufficientAccessError,
  MissingCredentialsError,
  NotAuthenticatedError,
  UndefinedUserError,
} from '@ql/domain/sign-in';
import { clipboard } from '@ql/platform/clipboard';
import { alert } from '@ql/platform/dialogs';
import { idle } from '@ql/platform/idle';
import { analyticsActions } from '@ql/state/analytics';
import { filesActions } from '@ql/state/files';
import type { PayloadAction } from '@ql/state/kit';
import { linkingActions } from '@ql/state/links';
import { synchronisationActions } from '@ql/state/outbox';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import type { Action } from 'redux';
import { call, select, takeEvery } from 'typed-redux-saga';

import { mailTo } from './mail';
import { readableText } from './readable-text';
import { followReportingScope } from './reporting-scope';
import { createSupportText } from './support-text';

/** Stands for a failure without an error. */
export class AsyncActionFailure extends Error {
  override name = 'AsyncActionFailure';
}

type Failure = PayloadAction<unknown>;

const isFailure = (action: Action): action is Failure =>
  action.type.endsWith('_FAILURE') || ('payload' in action && action.payload instanceof Error);

/** Normal for a phone: without a network, or while nobody is signed in. */
const EXPECTED = [
  OfflineError,
  ConnectionError,
  UndefinedUserError,
  NotAuthenticatedError,
  AuthenticationExpiredError,
  UnsyncedItemError,
];

const { manualLogin, automaticLogin } = authenticationActions;
const LOGIN_FAILURES = [manualLogin.failure.type, automaticLogin.failure.type];

function isExpected({ type, payload: error }: Failure): boolean {
  if (EXPECTED.some((expected) => error instanceof expected)) return true;
  if (error instanceof HttpCommunicationError && error.statusCode === 401) return true;
  const isMissing =
    error instanceof MissingCredentialsError || error instanceof InsufficientAccessError;
  return isMissing && LOGIN_FAILURES.includes(type);
}

/** These are told where they happen, or concern nobody but us. */
const NEVER_SHOWN = [
  synchronisationActions.syncItemFailure,
  analyticsActions.logEvent.failure,
  analyticsActions.setUserId.failure,
  analyticsActions.setUserProperties.failure,
  analyticsActions.logScreenView.failure,
  linkingActions.open.failure,
  filesActions.downloadFailed,
  filesActions.openFile.failure,
].map(({ type }) => type);

const PLAN_FAILURES = [
  trackingDiariesActions.startDiary.failure.type,
  trackingDiariesActions.updateDiaryPlan.failure.type,
];

function isShown({ type, payload: error, isQuiet }: Failure, { user }: RootState): boolean {
  if (isQuiet || NEVER_SHOWN.includes(type)) return false;
  // The login is renewed behind the patient's back, and tried again.
  if (type === automaticLogin.failure.type && user) return false;
  if (error instanceof InsufficientAccessError && PLAN_FAILURES.includes(type)) return false;
  if (error instanceof HttpCommunicationError && error.statusCode === 503) return false;
  return !(error instanceof BaseExtendableError) || error.displayToUser;
}

function report({ type, payload }: Failure) {
  const extraData: Record<string, JsonValue> = { actionType: type };
  if (payload !== undefined) extraData.payload = readableText(payload);
  let message = type;
  if (payload instanceof Synchronisation) {
    extraData.itemType = payload.itemType.propName;
    if (payload.lastErrorMessage) {
      extraData.lastErrorMessage = payload.lastErrorMessage;
      message += ` - ${payload.lastErrorMessage}`;
    }
  }
  reportError(payload instanceof Error ? payload : new AsyncActionFailure(message), extraData);
}

async function copySupportInfoToClipboard(failure: Failure, state: RootState) {
  const address = state.appInfo.support?.supportEmailAddress;
  const text = await createSupportText(failure, state);
  await clipboard.copy(`(Please email this to ${address})\n        \n${text}`);
}

async function sendSupportEmail(failure: Failure, state: RootState) {
  const { name, version, support } = state.appInfo;
  const text = await createSupportText(failure, state);
  await mailTo(
    support?.supportEmailAddress ?? '',
    `Unexpected error in ${name} - ${version}`,
    text,
  );
}

/** Offers help with the state as it was at the failure. Its buttons outlive the workflow. */
async function displayErrorDialog(failure: Failure, state: RootState) {
  const copy = { title: 'Copy to clipboard' };
  const email = { title: 'Email support' };
  try {
    await idle();
    const pressed = await alert(
      'Oh dear',
      `Sorry, something went wrong. It's not you, it's us.\n\nThe problem has been automatically reported to the ${state.appInfo.name ?? 'app'} developers. If you continue to have issues please contact technical support for help.`,
      [copy, { title: 'Close', style: 'cancel' }, email],
    );
    if (pressed === copy) await copySupportInfoToClipboard(failure, state);
    if (pressed === email) await sendSupportEmail(failure, state);
  } catch (error) {
    reportThrown(error);
  }
}

/** Sees every failure of every workflow: tells us, and the patient where that helps. */
export function* errorsSaga() {
  yield* followReportingScope();
  yield* takeEvery(isFailure, function* (failure: Failure) {
    if (isExpected(failure)) return;
    report(failure);
    const state = yield* select((whole: RootState) => whole);
    if (isShown(failure, state)) yield* call(displayErrorDialog, failure, state);
  });
}
