import { CONTENT_TYPES, getGlobalContainer } from '@ql/core/container';
import { locationToURL, type Article } from '@ql/domain/content';
import { contentActions } from '@ql/state/content';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { styled } from '../../theme';
import { BodyText, NavButton, ThemedActivityIndicator } from '../../widgets';
import { useContent } from '../resolved-content';
import { Page } from './page';
import { readPage, type Part } from './read-page';

const Centre = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  paddingVertical: spacing.largest,
  paddingHorizontal: layout.screenPadding,
}));

/** The first page that could be made stays: a new version must not take away what is being read. */
function usePage(article: Article) {
  const page = useRef<readonly Part[]>(undefined);
  return useContent(
    article,
    useCallback(async () => {
      const pages = getGlobalContainer().get(CONTENT_TYPES.ArticleHtmlFactory);
      page.current ??= readPage(await pages.generateHtml(article));
      return page.current;
    }, [article]),
  );
}

function ArticleView({ article }: { readonly article: Article }) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const tellOpened = useEffectEvent(() => dispatch(contentActions.articleOpened(article.location)));
  useEffect(() => {
    if (isFocused) tellOpened();
  }, [isFocused]);

  const { value: page, isLoading, again } = usePage(article);
  // The same for all versions; films begin anew with another one.
  const [location] = useState(article.location);
  if (page) return <Page parts={page} article={location} />;
  return (
    <Centre>
      {isLoading ? (
        <ThemedActivityIndicator size="large" />
      ) : (
        <>
          <BodyText>This article can’t be shown.</BodyText>
          <NavButton title="Try again" onPress={again} />
        </>
      )}
    </Centre>
  );
}

/** An article inside a page that scrolls. */
export const ArticleViewer = ({ article }: { readonly article: Article | undefined }) =>
  article ? (
    <ArticleView key={locationToURL(article)} article={article} />
  ) : (
    <Centre>
      <BodyText>Could not find content.</BodyText>
    </Centre>
  );
