import { throwIfUndefined } from '@ql/core/errors';
import { useContext } from 'react';

import { BunnynetPlayer, YouTubePlayer } from '../video';
import { ArticleContext } from './line';
import { ArticleSectionContext } from './section';
import type { TagInputs } from './tag';

type FilmInputs = Pick<TagInputs, 'attributes'>;

export function BunnynetFilm({ attributes }: FilmInputs) {
  const { videoid = '', libraryid = '', caption = '' } = attributes;
  const article = useContext(ArticleContext);
  return (
    article && (
      <BunnynetPlayer videoId={videoid} libraryId={libraryid} caption={caption} article={article} />
    )
  );
}

export function YouTubeFilm({ attributes: { videoid = '', caption = '' } }: FilmInputs) {
  const isOpen = throwIfUndefined(
    useContext(ArticleSectionContext),
    'ArticleSectionContext is undefined in the YouTubePlayer',
  );
  return <YouTubePlayer videoId={videoid} caption={caption} isSectionOpen={isOpen} />;
}
