import { appState } from '@ql/platform/app-state';
import { alert } from '@ql/platform/dialogs';

/** Sample records that were stored behind the application's back show after its next start. */
export async function offerExit() {
  await alert('Finished', undefined, [{ title: 'Exit app', style: 'destructive' }]);
  await appState.end();
}
