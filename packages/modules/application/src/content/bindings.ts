import { CONTENT_TYPES, type Container } from '@ql/core/container';

import { createArticleHtmlFactory, type ArticleHtmlFactory } from './article-page';
import { contentService, type ContentService } from './content-service';

declare module '@ql/core/container' {
  interface Bindings {
    ContentService: ContentService;
    ArticleHtmlFactory: ArticleHtmlFactory;
  }
}

export function createContentBindings(container: Container) {
  container.bind(CONTENT_TYPES.ContentService, contentService);
  container.bind(CONTENT_TYPES.ArticleHtmlFactory, createArticleHtmlFactory(contentService));
}
