import type { Location } from '@ql/domain/content';

import { eventActionsOf } from '../analytics';

const searchModuleName = 'search';

const event = eventActionsOf(searchModuleName);

interface Search {
  readonly searchString: string;
  readonly numberOfResults: number;
}

interface FollowedResult extends Search {
  readonly location: Location;
  /** From 0. */
  readonly searchResultsPosition: number;
  /** The words of the index, whatever the name says. */
  readonly matchingFields: readonly string[];
}

const ofSearch = ({ searchString, numberOfResults }: Search) => ({
  search_term: searchString,
  number_of_results: String(numberOfResults),
});

export const searchAnalyticsEventActions = {
  searchConducted: event('SearchDone', (search: Search & { readonly searchDuration: number }) => ({
    ...ofSearch(search),
    search_duration: String(search.searchDuration),
  })),
  searchResultFollowed: event('SearchResultFollowed', (result: FollowedResult) => ({
    ...ofSearch(result),
    search_result_position: String(result.searchResultsPosition),
    matching_fields: result.matchingFields.join(','),
    package_id: result.location.packageId,
    article_collection_id: result.location.id,
  })),
};
