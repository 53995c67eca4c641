import { isLink } from '@ql/domain/content';
import { articleOrCollectionSelector, locatableSelector } from '@ql/state/content';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import type { ScreenProps } from '../navigation';
import { ThemedActivityIndicator } from '../widgets';
import { navigateToRelevantViewContentScreen } from './navigation';
import { ContentPlaceholder, Placeholder } from './placeholder';
import { useResolvedLocation } from './resolved-content';

/** Waits for an article or a collection, and gives way to it. */
export function ContentLauncherScreen({
  navigation,
  route,
}: ScreenProps<'Content_ViewContentPendingDownloadLauncher'>) {
  const item = useResolvedLocation(route.params, articleOrCollectionSelector);
  // A link may lead into another package.
  const found = useResolvedLocation(route.params, locatableSelector);
  const { packageId } = found && isLink(found) ? found.target : route.params;
  // Whatever the patient has opened above it meanwhile must stay.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (item && isFocused) navigateToRelevantViewContentScreen(item, navigation, 'replace');
  }, [item, isFocused, navigation]);

  if (!item) return <ContentPlaceholder subject="content" packageId={packageId} />;
  return (
    <Placeholder text="Loading, please wait">
      <ThemedActivityIndicator text="Loading, please wait" />
    </Placeholder>
  );
}
