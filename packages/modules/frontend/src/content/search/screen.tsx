import {
  searchAnalyticsEventActions,
  type SearchField,
  type SearchResponse,
} from '@ql/application/search';
import { getGlobalContainer, SEARCH_TYPES } from '@ql/core/container';
import { locationToURL } from '@ql/domain/content';
import { featureFlagsSelector } from '@ql/state/app-info';
import { visiblePackagesSelector } from '@ql/state/content';
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import type { FlatList } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import {
  AboveKeyboard,
  BodyText,
  defaultLayoutAnimation,
  FlatListWithFade,
  LiveRegion,
  PageContents,
  ThemedActivityIndicator,
} from '../../widgets';
import { Placeholder } from '../placeholder';
import { SearchTextField } from './field';
import { Result } from './result';

const SHORTEST = 2;

/** The title of the only package would find everything. */
const withinPackage: readonly SearchField[] = ['title', 'subtitle', 'sectionTitles'];

export function LibrarySearchScreen() {
  const dispatch = useDispatch();
  const service = getGlobalContainer().get(SEARCH_TYPES.SearchService);
  const status = useSyncExternalStore(service.addStatusChangeListener, () => service.status);
  const hasSeveralPackages = useSelector(visiblePackagesSelector).length > 1;
  const { searchResultDebugInfo } = useSelector(featureFlagsSelector);
  const [text, setText] = useState('');
  const [response, setResponse] = useState<SearchResponse>();
  const list = useRef<FlatList>(null);
  const searchString = text.trim();
  const numberOfResults = response?.results.length ?? 0;
  const nothingFound =
    searchString.length < SHORTEST ? '' : `No results found for '${searchString}'`;

  function find(term: string) {
    const options = hasSeveralPackages ? {} : { fields: withinPackage };
    return service.performSearch({ terms: [{ term, options }] });
  }

  /** What has arrived since may be what the patient looks for. */
  const findAgain = useEffectEvent(() => {
    if (response && service.status === 'ReadyForQueries') setResponse(find(searchString));
  });
  useEffect(() => service.addStatusChangeListener(() => findAgain()), [service]);

  function search(term: string) {
    if (term.length < SHORTEST) return undefined;
    list.current?.scrollToOffset({ offset: 0, animated: false });
    const found = find(term);
    dispatch(
      searchAnalyticsEventActions.searchConducted({
        searchString: term,
        numberOfResults: found.results.length,
        searchDuration: found.executionTime ?? 0,
      }),
    );
    return found;
  }

  function change(changed: string) {
    setText(changed);
    const term = changed.trim();
    if (term === searchString) return;
    defaultLayoutAnimation();
    setResponse(search(term));
  }

  if (status !== 'ReadyForQueries') {
    const preparing = 'Preparing library for search...';
    return (
      <Placeholder text={preparing}>
        <ThemedActivityIndicator size="large" text={preparing} />
      </Placeholder>
    );
  }
  return (
    <AboveKeyboard>
      <SearchTextField text={text} onChange={change} />
      {searchResultDebugInfo && !!response?.executionTime && (
        <BodyText>Search result execution time: {response.executionTime}</BodyText>
      )}
      <FlatListWithFade
        ref={list}
        data={response?.results}
        keyExtractor={(result) => locationToURL(result)}
        renderItem={({ item: result, index }) => (
          <Result
            result={result}
            beforeOnPress={() =>
              dispatch(
                searchAnalyticsEventActions.searchResultFollowed({
                  searchString,
                  numberOfResults,
                  location: result.location,
                  searchResultsPosition: index,
                  matchingFields: [...result.matches.keys()],
                }),
              )
            }
          />
        )}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={
          <PageContents>
            <LiveRegion text={nothingFound}>
              <BodyText>{nothingFound}</BodyText>
            </LiveRegion>
          </PageContents>
        }
      />
    </AboveKeyboard>
  );
}
