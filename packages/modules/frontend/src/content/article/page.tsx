import type { Location } from '@ql/domain/content';
import { memo, type ReactNode } from 'react';

import { useTheme } from '../../theme';
import { ArticleContext, Line, Lines } from './line';
import type { Part } from './read-page';
import { componentOf } from './tags';

const draw = (parts: readonly Part[], parent: string): ReactNode =>
  parts.map((part, place) => {
    if (typeof part === 'string') return part;
    const { name, attributes, parts: within } = part;
    if (name === 'line') return <Line key={place} parts={within} />;
    const Component = componentOf(name);
    return (
      <Component key={place} attributes={attributes} parent={parent}>
        {draw(within, name)}
      </Component>
    );
  });

interface PageInputs {
  readonly parts: readonly Part[];
  readonly article: Location;
}

export const Page = memo(function Page({ parts, article }: PageInputs) {
  const { fontSize, color } = useTheme().library.article;
  return (
    <ArticleContext value={article}>
      <Lines style={[fontSize, { color }]}>{draw(parts, '')}</Lines>
    </ArticleContext>
  );
});
