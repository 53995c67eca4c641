import { isConfirmed } from '@ql/platform/dialogs';

import { isStandalone } from './standalone';

export const isDeletionConfirmed = () =>
  isConfirmed(
    'Delete diary',
    `If you delete this diary you will not be able to view, print or share it${isStandalone() ? '' : ' with your clinic'}. Are you sure you want to delete this diary?`,
    { title: 'Delete diary', style: 'destructive' },
  );
