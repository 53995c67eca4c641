import { isConfirmed } from '@ql/platform/dialogs';
import type { AsyncAction } from '@ql/state/kit';
import { useNavigation } from '@react-navigation/native';

import { routing, useUnsaved } from '../navigation';
import { useRequest } from '../widgets';

/** Closes a questionnaire once it is stored, and asks before it goes without that. */
export function useCompletion<Request, Success, Failure extends Error>(
  operation: AsyncAction<Request, Success, Failure>,
  isOpen: boolean,
  onAbandon: () => void,
) {
  const navigation = useNavigation();
  const store = useRequest(operation);
  const leave = useUnsaved(isOpen, async () => {
    const leaves = await isConfirmed(
      'Confirm',
      'Are you sure you want to dismiss this questionnaire?',
      { title: 'Ok', style: 'destructive' },
    );
    if (leaves) onAbandon();
    return leaves;
  });
  return async (request: Request, cancel: () => void) => {
    if (await store(request)) leave(() => routing(navigation).goBack());
    else cancel();
  };
}
