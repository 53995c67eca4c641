import {
  isCollection,
  isLink,
  isSection,
  locationToURL,
  type FullTitle,
  type Link,
  type Location,
} from '@ql/domain/content';
import {
  contentActions,
  locatableSelector,
  numberOfContainedArticlesSelector,
  packageSelector,
  visiblePackagesSelector,
  type LibraryItem,
} from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';

import { IconDownload } from '../drawings';
import { NavButton, ThemedActivityIndicator } from '../widgets';
import { BookmarkButton, type BookmarkContext } from './bookmark-button';
import { navigateToRelevantViewContentScreen } from './navigation';
import { explain, obstacleBefore } from './obstacle';
import { useSummary } from './resolved-content';
import { SummaryItemImage, SummaryTile, TileContainer } from './summary-tile';

interface ContentSummaryItemProps {
  readonly location: Location;
  /** Stands there while the item itself can't tell its title. */
  readonly fallbackTitle?: FullTitle | undefined;
  readonly bookmarkContext: BookmarkContext;
  /** Names the package where the library has several. */
  readonly displayPackageNameIfNecessary?: boolean;
  /** A small line below the title. */
  readonly userInteractionLabel?: string;
  readonly beforeOnPress?: () => void;
  readonly hideIfPackageNotFound?: boolean;
}

interface AvailableItemProps extends ContentSummaryItemProps {
  readonly item: Exclude<LibraryItem, Link>;
  readonly packageName: string | undefined;
}

function AvailableItem({
  item,
  packageName,
  bookmarkContext,
  userInteractionLabel,
  beforeOnPress,
}: AvailableItemProps) {
  const navigation = useNavigation();
  const summary = useSummary(item);
  const count = useSelector((state: RootState) =>
    isCollection(item) ? numberOfContainedArticlesSelector(state, item) : undefined,
  );
  if (!summary || isSection(item)) {
    return (
      <TileContainer style={{ justifyContent: 'center' }}>
        <ThemedActivityIndicator />
      </TileContainer>
    );
  }

  const { fullTitle, image } = summary;
  return (
    <SummaryTile
      packageName={packageName}
      title={fullTitle.title}
      text={fullTitle.subtitle}
      userInteractionLabel={userInteractionLabel}
      bookmarkButton={
        <BookmarkButton
          location={item.location}
          subject={fullTitle.title}
          context={bookmarkContext}
        />
      }
      onPress={() => {
        beforeOnPress?.();
        navigateToRelevantViewContentScreen(item, navigation, 'push');
      }}
    >
      <SummaryItemImage
        imageUrl={image?.url}
        footerText={count === undefined ? undefined : `${count} article${count === 1 ? '' : 's'}`}
      />
    </SummaryTile>
  );
}

/** In place of the picture of what could not be downloaded. */
export function RedownloadButton() {
  const dispatch = useDispatch();
  return (
    <NavButton
      title="try again"
      Icon={IconDownload}
      onPress={() => dispatch(contentActions.redownloadFailedPackages())}
      style={{ width: 100, minWidth: 0 }}
      contentContainerStyle={{ flexDirection: 'column', height: 98, paddingHorizontal: 0 }}
    />
  );
}

interface TileProps extends ContentSummaryItemProps {
  /** The links that led here: a circle of them ends with nothing. */
  readonly followed: readonly string[];
}

function Tile({ followed, ...inputs }: TileProps) {
  const { location, bookmarkContext, userInteractionLabel, hideIfPackageNotFound } = inputs;
  const hasSeveralPackages = useSelector(visiblePackagesSelector).length > 1;
  const itsPackage = useSelector((state: RootState) => packageSelector(state, location.packageId));
  const item = useSelector((state: RootState) =>
    locatableSelector(state, location, hideIfPackageNotFound),
  );
  const obstacle = useSelector((state: RootState) => obstacleBefore(state, location, item));
  const packageName =
    inputs.displayPackageNameIfNecessary && hasSeveralPackages
      ? itsPackage?.fullTitle.title
      : undefined;
  const title = inputs.fallbackTitle?.title;

  if (obstacle === 'waiting' || obstacle === 'offline') {
    return (
      <SummaryTile isGrey title={title} text={explain(obstacle, 'article')}>
        <SummaryItemImage isLoading />
      </SummaryTile>
    );
  }
  if (obstacle === 'failed') {
    return (
      <SummaryTile
        isGrey
        packageName={packageName}
        title={title}
        text={explain(obstacle, 'article')}
      >
        <RedownloadButton />
      </SummaryTile>
    );
  }
  if (!item) {
    if (hideIfPackageNotFound && !itsPackage) return null;
    return (
      <SummaryTile
        isGrey
        packageName={packageName}
        title={title}
        text={explain('gone', 'article')}
        userInteractionLabel={userInteractionLabel}
        bookmarkButton={
          <BookmarkButton
            location={location}
            subject={title}
            context={bookmarkContext}
            shouldOnlyRemoveBookmark
          />
        }
      >
        <SummaryItemImage />
      </SummaryTile>
    );
  }
  if (isLink(item)) {
    const url = locationToURL(item);
    if (followed.includes(url)) return null;
    const path = [...followed, url];
    return <Tile {...inputs} location={item.target} hideIfPackageNotFound followed={path} />;
  }
  return <AvailableItem {...inputs} item={item} packageName={packageName} />;
}

/** A piece of the library wherever it is listed, whatever has become of it. */
export const ContentSummaryItem = (inputs: ContentSummaryItemProps) => (
  <Tile {...inputs} followed={[]} />
);
