import type { SearchResult } from '@ql/application/search';
import { IllegalStateError } from '@ql/core/errors';
import { reportOnce } from '@ql/core/reporting';
import { isArticle, isCollection, locationToURL } from '@ql/domain/content';
import { featureFlagsSelector } from '@ql/state/app-info';
import { libraryMapOfLocatablesSelector } from '@ql/state/content';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { styled } from '../../theme';
import { Text } from '../../widgets';
import { ContentSummaryItem } from '../summary-item';

const DebugText = styled(Text, {}, (_, { primitives: { colors, font, spacing } }) => ({
  ...font.size.small,
  padding: spacing.small,
  backgroundColor: colors.grey.lighter,
}));

const explain = ({ score, matches }: SearchResult) =>
  [
    `Score: ${score.toFixed(2)}`,
    ...[...matches].map(([word, fields]) => `'${word}' -> [${fields.join(', ')}]`),
  ].join('\n');

interface ResultInputs {
  readonly result: SearchResult;
  readonly beforeOnPress: () => void;
}

export function Result({ result, beforeOnPress }: ResultInputs) {
  const url = locationToURL(result.location);
  const item = useSelector(libraryMapOfLocatablesSelector).get(url);
  const { searchResultDebugInfo } = useSelector(featureFlagsSelector);
  const content = item && (isArticle(item) || isCollection(item)) ? item : undefined;
  const problem = item ? 'is not an article or a collection' : 'does not match any content';
  const isFound = content !== undefined;
  useEffect(() => {
    if (!isFound) {
      reportOnce(new IllegalStateError(`Search result ${problem}. locationUrl: ${url}`));
    }
  }, [isFound, problem, url]);

  if (!content) return null;
  return (
    <>
      {searchResultDebugInfo && <DebugText>{explain(result)}</DebugText>}
      <ContentSummaryItem
        location={content.location}
        fallbackTitle={content.fullTitle}
        bookmarkContext="search"
        displayPackageNameIfNecessary
        beforeOnPress={beforeOnPress}
      />
    </>
  );
}
