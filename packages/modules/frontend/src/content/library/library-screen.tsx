import { CONTENT_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { Package } from '@ql/domain/content';
import {
  downloadingPackagesSelector,
  isLibraryReadSelector,
  libraryDownloadStateSelector,
  packagesSelector,
  pendingPackagesSelector,
  sortedVisiblePackagesSelector,
} from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { useCallback, type ComponentProps } from 'react';
import { useSelector } from 'react-redux';

import { IconLibrary } from '../../drawings';
import { styled } from '../../theme';
import {
  EmptyScreenInformation,
  NoItemsText,
  Text,
  ThemedActivityIndicator,
  useLoaded,
  WhiteNavButton,
} from '../../widgets';
import { DownloadFailure, Middle, OnceDownloaded, Placeholder } from '../placeholder';
import { ContentList } from './content-list';
import { LibraryList, useLibraryTools } from './list';
import { PackageTile } from './package-tile';

const Explanation = styled(Text, {}, (_, { layout, text, primitives: { font, spacing } }) => ({
  ...font.size.default,
  color: text.defaultColor,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
}));

async function summaryOf(shown: Package) {
  const { id, version } = shown;
  const service = getGlobalContainer().get(CONTENT_TYPES.ContentService);
  const summary = await service.summarisePackage(shown);
  if (!summary) {
    reportError(
      new IllegalStateError(`Package with id ${id} and version ${version} was not summarisable`),
    );
  }
  return summary;
}

async function summariesOf(packages: readonly Package[]) {
  const summaries = await Promise.all(packages.map(summaryOf));
  return summaries.filter((summary) => summary !== undefined);
}

function MissingPackages({ Frame }: Pick<ComponentProps<typeof OnceDownloaded>, 'Frame'>) {
  const packages = useSelector(packagesSelector);
  const waiting = useSelector(pendingPackagesSelector);
  const downloading = useSelector(downloadingPackagesSelector);
  const { size } = new Set(
    [...waiting.keys(), ...downloading.keys()].filter((id) => !packages.has(id)),
  );
  return (
    <OnceDownloaded
      downloading={`Downloading library content...\n${size} topic${size === 1 ? '' : 's'} remaining`}
      offline="Library content cannot be downloaded."
      failed="Whoops... There was a problem downloading the library."
      RetryButton={WhiteNavButton}
      Frame={Frame}
    />
  );
}

export function LibraryScreen() {
  const packages = useSelector(sortedVisiblePackagesSelector);
  const isRead = useSelector(isLibraryReadSelector);
  const isWhole = useSelector(
    (state: RootState) => libraryDownloadStateSelector(state) === 'downloaded',
  );
  const isMissing = !isWhole && packages.length === 0;
  const isThere = isRead && !isMissing;
  const { search, bookmarks } = useLibraryTools();
  const hasTools = search && bookmarks;
  const {
    value: library,
    isLoading,
    again,
  } = useLoaded(
    useCallback(
      async () => (isThere ? { summaries: await summariesOf(packages), isWhole } : undefined),
      [isThere, packages, isWhole],
    ),
  );

  if (isMissing) return <MissingPackages />;
  if (!library) {
    const isPreparing = isLoading || !isThere;
    const text = isPreparing
      ? 'Preparing content'
      : 'Whoops... There was a problem preparing the library.';
    return (
      <Placeholder text={text}>
        {isPreparing ? (
          <ThemedActivityIndicator size="large" text={text} />
        ) : (
          <DownloadFailure title={text} onRetry={again} Button={WhiteNavButton} />
        )}
      </Placeholder>
    );
  }

  const { summaries } = library;
  const [first, second] = summaries;
  const isAlone = library.isWhole && !second;
  const only = isAlone ? packages.find(({ id }) => id === first?.packageId) : undefined;
  if (only) return <ContentList content={only} bookmarkContext="library" hasTools={hasTools} />;
  return (
    <LibraryList
      items={summaries}
      keyOf={({ packageId }) => packageId}
      draw={(summary) => <PackageTile summary={summary} />}
      heading={
        <Explanation>
          Your clinic has made the following topics available to help you understand your condition:
        </Explanation>
      }
      hasTools={hasTools}
      foot={<MissingPackages Frame={Middle} />}
      empty={
        packages.length > 0 ? (
          <>{library.isWhole && <NoItemsText>No content available</NoItemsText>}</>
        ) : (
          <EmptyScreenInformation
            title="Your library is currently empty."
            message="Check back here for articles once your clinic gives you access."
            Icon={IconLibrary}
          />
        )
      }
    />
  );
}
