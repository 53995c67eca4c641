import { userSelector } from '@ql/state/user';
import type { ComponentProps } from 'react';
import { useSelector } from 'react-redux';

import { NoItemsText } from './no-items-text';

/** In place of what went while its screen was open. After a logout there is nothing to tell. */
export function Gone(inputs: ComponentProps<typeof NoItemsText>) {
  const isSignedIn = useSelector(userSelector) !== null;
  return isSignedIn && <NoItemsText {...inputs} />;
}
