import { articleSelector } from '@ql/state/content';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect } from 'react';

import type { ScreenProps } from '../../navigation';
import { useTheme } from '../../theme';
import { ScrollViewWithFade } from '../../widgets';
import { NavHeaderBookmarkButton } from '../bookmark-button';
import { ContentPlaceholder } from '../placeholder';
import { useResolvedLocation, useSummary } from '../resolved-content';
import { ArticleViewer } from './viewer';

export const articleOptions = ({
  route,
}: ScreenProps<'Content_ViewArticle'>): NativeStackNavigationOptions => ({
  title: '',
  headerRight: () => <NavHeaderBookmarkButton location={route.params} context="article" />,
});

export function ArticleScreen({ navigation, route }: ScreenProps<'Content_ViewArticle'>) {
  const { library, primitives } = useTheme();
  const article = useResolvedLocation(route.params, articleSelector);
  const title = useSummary(article)?.fullTitle.title;
  useEffect(() => {
    if (title !== undefined) navigation.setOptions({ title });
  }, [navigation, title]);

  if (!article) return <ContentPlaceholder subject="article" packageId={route.params.packageId} />;
  return (
    <ScrollViewWithFade
      mode="ShadowAndFade"
      indicatorStyle={library.article.scrollBarColor}
      style={{ backgroundColor: primitives.colors.white }}
    >
      <ArticleViewer article={article} />
    </ScrollViewWithFade>
  );
}
