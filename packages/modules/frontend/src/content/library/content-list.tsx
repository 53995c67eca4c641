import { CONTENT_TYPES, getGlobalContainer } from '@ql/core/container';
import { isLink, locationToURL, type Collection, type Package } from '@ql/domain/content';
import { useCallback } from 'react';

import { styled } from '../../theme';
import { Text, ThemedActivityIndicator, useLoaded } from '../../widgets';
import type { BookmarkContext } from '../bookmark-button';
import { LeadImage } from '../lead-image';
import { ContentSummaryItem } from '../summary-item';
import { LibraryList } from './list';

type Content = Package | Collection;

const isPackage = (content: Content): content is Package => 'tableOfContents' in content;

async function leadImageOf(content: Content) {
  const service = getGlobalContainer().get(CONTENT_TYPES.ContentService);
  return isPackage(content)
    ? (await service.summarisePackage(content))?.image
    : service.getImage(content, 'LeadImage');
}

const Subtitle = styled(Text, {}, (_, { text, primitives: { font, spacing } }) => ({
  ...font.size.default,
  ...font.weight.semibold,
  color: text.defaultColor,
  // As the tiles below.
  paddingHorizontal: spacing.larger,
  paddingVertical: spacing.default,
}));

function Heading({ content }: { readonly content: Content }) {
  const { value: image, isLoading } = useLoaded(useCallback(() => leadImageOf(content), [content]));
  const { title, subtitle } = content.fullTitle;
  if (!image && isLoading) return <ThemedActivityIndicator />;
  return (
    <>
      {image && <LeadImage url={image.url} description={`image related to ${title}`} />}
      {subtitle && <Subtitle>{subtitle}</Subtitle>}
    </>
  );
}

interface ContentListInputs {
  readonly content: Content;
  readonly bookmarkContext: BookmarkContext;
  readonly hasTools: boolean;
}

/** What a package or a collection lists. */
export const ContentList = ({ content, bookmarkContext, hasTools }: ContentListInputs) => (
  <LibraryList
    items={isPackage(content) ? content.tableOfContents : content.contents}
    keyOf={locationToURL}
    draw={(item) => (
      <ContentSummaryItem
        location={item.location}
        fallbackTitle={isLink(item) ? undefined : item.fullTitle}
        bookmarkContext={bookmarkContext}
      />
    )}
    heading={<Heading content={content} />}
    hasTools={hasTools}
  />
);
