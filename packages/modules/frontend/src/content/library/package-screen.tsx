import { IllegalArgumentError } from '@ql/core/errors';
import { contentActions, packageSelector } from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { ScreenProps } from '../../navigation';
import { ContentPlaceholder } from '../placeholder';
import { ContentList } from './content-list';
import { useLibraryTools } from './list';

export function PackageScreen({ navigation, route }: ScreenProps<'Content_ViewPackage'>) {
  const { id } = route.params;
  if (!id) throw new IllegalArgumentError('No package id in params');
  const dispatch = useDispatch();
  const { search, bookmarks } = useLibraryTools();
  const opened = useSelector((state: RootState) => packageSelector(state, id));
  const title = opened?.fullTitle.title ?? '';
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
  useFocusEffect(
    useCallback(() => {
      if (opened) dispatch(contentActions.packageOpened(opened.id));
    }, [dispatch, opened]),
  );

  // A logout empties the library while its screens are still drawn.
  if (!opened) return <ContentPlaceholder subject="content" packageId={id} />;
  return <ContentList content={opened} bookmarkContext="package" hasTools={search || bookmarks} />;
}
