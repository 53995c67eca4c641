import { SEARCH_TYPES, type Container } from '@ql/core/container';

import { createSearchService, type SearchService } from './search-service';

declare module '@ql/core/container' {
  interface Bindings {
    SearchService: SearchService;
  }
}

export function createSearchBindings(container: Container) {
  container.bind(SEARCH_TYPES.SearchService, createSearchService());
}
