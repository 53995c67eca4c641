import { markup, type Markup } from '@ql/core/formatting';
import type { Article, Section } from '@ql/domain/content';

import type { ContentService } from './content-service';

export interface ArticleHtmlFactory {
  readonly generateHtml: (article: Article) => Promise<string>;
}

/** Makes the page of an article, in the tags that the article viewer knows. */
export function createArticleHtmlFactory({
  getHTML,
  getImage,
  getBehaviour,
}: ContentService): ArticleHtmlFactory {
  async function sectionPage({ location, title, subsections }: Section): Promise<Markup> {
    const [text, expandable, suggestedGoal, parts] = await Promise.all([
      getHTML(location),
      getBehaviour(location, 'expandable'),
      getBehaviour(location, 'suggestGoal'),
      Promise.all(subsections.map(sectionPage)),
    ]);
    const { id, packageId, context } = location;
    const place = markup`sectionid="${id}" articleid="${context?.id}" packageid="${packageId}"`;
    const heading = title ? markup`title="${title}"` : undefined;
    const folding =
      expandable && markup`expandable startsexpanded="${String(expandable.startsExpanded)}"`;
    return markup`<section ${heading} ${place} ${folding}>
${text}
${parts}
${suggestedGoal && markup`<suggest-goal-button ${place}/>`}
</section>`;
  }

  return {
    async generateHtml({ location, fullTitle: { title, subtitle }, sections }) {
      const [image, parts] = await Promise.all([
        getImage(location, 'LeadImage'),
        Promise.all(sections.map(sectionPage)),
      ]);
      return markup`<article>
${image && markup`<img class="leadimage" src="${image.url}" alt=""/>`}
<articlebody>
<title>${title}</title>
${subtitle ? markup`<subtitle>${subtitle}</subtitle>` : undefined}
${parts}
</articlebody>
</article>`.text;
    },
  };
}
