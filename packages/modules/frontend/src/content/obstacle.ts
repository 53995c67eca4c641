import { withCapital } from '@ql/core/formatting';
import type { Location } from '@ql/domain/content';
import { libraryDownloadStateSelector, type LibraryItem } from '@ql/state/content';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';

type Obstacle = 'waiting' | 'offline' | 'failed' | 'gone';

/** What keeps a piece of the library from being opened, if anything does. */
export function obstacleBefore(
  state: RootState,
  { packageId }: Location,
  item: LibraryItem | undefined,
): Obstacle | undefined {
  switch (libraryDownloadStateSelector(state, packageId)) {
    case 'downloaded':
      return item ? undefined : 'gone';
    case 'failed':
      return 'failed';
    default:
      return isNetworkConnectedSelector(state) ? 'waiting' : 'offline';
  }
}

const explanations: Readonly<Record<Obstacle, (subject: string) => string>> = {
  waiting: () => 'This content is currently being downloaded.',
  offline: () => 'This content cannot be downloaded. Please check your internet connection.',
  failed: (subject) =>
    `There was a problem downloading this ${subject}. Please tap button to try again.`,
  gone: (subject) => `${withCapital(subject)} no longer available`,
};

export const explain = (obstacle: Obstacle, subject: 'article' | 'exercise') =>
  explanations[obstacle](subject);
