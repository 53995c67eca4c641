import { ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { completedEpisodesSelector, episodesActions } from '.';

const episodeOf = (id: string, startedAt = '2024-03-05T08:00Z') => ({
  id,
  startedAt: ZonedDateTime.parse(startedAt),
  reportedAt: ZonedDateTime.parse('2024-03-07T08:00Z'),
  related: [],
});

test('an episode that is held wins over a listed one', () => {
  const store = createReduxStore();
  const finished = episodeOf('a');
  store.dispatch(episodesActions.startEpisode(finished));
  store.dispatch(episodesActions.finishEpisode.success(finished));
  store.dispatch(
    episodesActions.loadCompleted.success([episodeOf('a'), episodeOf('b', '2024-03-06T08:00Z')]),
  );
  const { active, completed } = store.getState().episodes;
  expect(active).toBeUndefined();
  expect(completed.get('a')).toBe(finished);
  expect(completedEpisodesSelector(store.getState()).map(({ id }) => id)).toEqual(['b', 'a']);
});

test('what the patient records belongs to the episode that is being reported', () => {
  const store = createReduxStore();
  const related = {
    id: 'link',
    type: 'administration',
    linkType: 'optional',
    relatedId: 'dose',
  } as const;
  expect(() => store.dispatch(episodesActions.addRelated(related))).toThrow('No active Episodes');
  store.dispatch(episodesActions.startEpisode(episodeOf('a')));
  store.dispatch(episodesActions.addRelated(related));
  expect(store.getState().episodes.active?.related).toEqual([related]);
});
