import type { Location } from '@ql/domain/content';
import { collectionSelector, contentActions } from '@ql/state/content';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import type { ScreenProps } from '../../navigation';
import { NavHeaderBookmarkButton } from '../bookmark-button';
import { ContentPlaceholder } from '../placeholder';
import { useResolvedLocation, useSummary } from '../resolved-content';
import { ContentList } from './content-list';
import { useLibraryTools } from './list';

function CollectionBookmark({ location }: { readonly location: Location }) {
  const collection = useResolvedLocation(location, collectionSelector);
  return (
    collection && <NavHeaderBookmarkButton location={collection.location} context="collection" />
  );
}

export const collectionOptions = ({
  route,
}: ScreenProps<'Content_ViewCollection'>): NativeStackNavigationOptions => ({
  title: '',
  headerRight: () => <CollectionBookmark location={route.params} />,
});

export function CollectionScreen({ navigation, route }: ScreenProps<'Content_ViewCollection'>) {
  const dispatch = useDispatch();
  const { search, bookmarks } = useLibraryTools();
  const { packageId } = route.params;
  const collection = useResolvedLocation(route.params, collectionSelector);
  const title = useSummary(collection)?.fullTitle.title ?? '';
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  // Coming back from an article opens no collection.
  const tellOpened = useEffectEvent(() => {
    if (collection && navigation.isFocused()) {
      dispatch(contentActions.collectionOpened(collection.location));
    }
  });
  useEffect(() => tellOpened(), [collection]);

  if (!collection) return <ContentPlaceholder subject="content" packageId={packageId} />;
  return (
    <ContentList content={collection} bookmarkContext="collection" hasTools={search || bookmarks} />
  );
}
