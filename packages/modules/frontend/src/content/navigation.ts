import { isCollection, type Article, type Collection, type Location } from '@ql/domain/content';

import { routing } from '../navigation';

type Screen = 'Content_ViewCollection' | 'Content_ViewArticle';
type Open = (screen: Screen, location: Location) => void;

/** Only articles and collections have a screen; a link is resolved before. */
export function navigateToRelevantViewContentScreen(
  item: Article | Collection,
  navigation: Parameters<typeof routing>[0],
  how: 'navigate' | 'push' | 'replace' = 'navigate',
) {
  const open: Open = routing(navigation)[how];
  open(isCollection(item) ? 'Content_ViewCollection' : 'Content_ViewArticle', item.location);
}
