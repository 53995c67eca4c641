import { BaseExtendableError, ensureIsError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { appState } from '@ql/platform/app-state';
import { alert } from '@ql/platform/dialogs';
import { splash } from '@ql/platform/splash';

const MESSAGE = [
  'Something went wrong when starting the app. Please close the app and try again.',
  'If this continues to happen please contact technical support with the following information.',
];

/** Nothing can be used after this; the patient gets a number to quote. */
export async function handleStartAppError(thrown: unknown) {
  void splash.hide('at once');
  const error = ensureIsError(thrown);
  const reportId = reportError(error);
  const details = [
    reportId && `Error Report ID:\n${reportId}`,
    (!(error instanceof BaseExtendableError) || error.displayToUser) && `Error: ${error.message}`,
  ];
  await alert('Oh dear', [...MESSAGE, ...details].filter(Boolean).join('\n\n'), [
    { title: 'Close app' },
  ]);
  await appState.end();
}
