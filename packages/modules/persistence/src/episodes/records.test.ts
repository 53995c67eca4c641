import { ZonedDateTime } from '@ql/core/dates';
import { Flare, type Episode } from '@ql/domain/episodes';
import { expect, test } from 'vitest';

import { afterRestart, reopened } from '../testing';
import { StoredEpisode, StoredFlare } from '.';

const [started, reported] = [
  ZonedDateTime.parse('2024-03-05T09:30Z'),
  ZonedDateTime.parse('2024-03-06T09:30+01:00[Europe/Paris]'),
];

test('an episode with its links', async () => {
  const episode: Episode = {
    id: 'episode',
    startedAt: started,
    reportedAt: reported,
    related: [
      { id: 'b', type: 'assessment', linkType: 'required', relatedId: 'questionnaire' },
      { id: 'a', type: 'administration', linkType: 'optional', relatedId: 'dose' },
    ],
    additionalInformation: 'Better now',
  };
  expect(await afterRestart(StoredEpisode, episode)).toEqual(episode);
});

test('a flare of an earlier version, with an empty text', async () => {
  const joints = [
    { jointCategory: 'LeftKnee', swollen: true, tender: false },
    { jointCategory: 'RightFoot', swollen: false, tender: true },
  ] as const;
  const flare = new Flare(started, reported, joints, undefined, 'Long walk', 'flare');
  const row = { ...StoredFlare.from(flare), medicationInformation: '' };
  const database = await reopened((database) => database.create(StoredFlare, row));
  expect(database.objects(StoredFlare).map((each) => each.toDomainObject())).toEqual([flare]);
});
