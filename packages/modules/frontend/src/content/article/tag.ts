import type { ReactNode } from 'react';

import type { Attributes } from './read-page';

/** What the component of a tag gets. */
export interface TagInputs {
  readonly attributes: Attributes;
  /** The name of the tag around it. */
  readonly parent: string;
  /** Drawn already. */
  readonly children: ReactNode;
}
