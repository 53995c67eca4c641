import { ZonedDateTime } from '@ql/core/dates';
import { Flare, type Episode } from '@ql/domain/episodes';
import { expect, test } from 'vitest';

import { afterRestart, reopened } from '../testing';
import { RealmEpisode, RealmFlare } from '.';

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
  expect(await afterRestart(RealmEpisode, episode)).toEqual(episode);
});

test('a flare of an earlier version, with an empty text', async () => {
  const joints = [
    { jointCategory: 'LeftKnee', swollen: true, tender: false },
    { jointCategory: 'RightFoot', swollen: false, tender: true },
  ] as const;
  const flare = new Flare(started, reported, joints, undefined, 'Long walk', 'flare');
  const row = { ...RealmFlare.createUnmanagedObject(flare), medicationInformation: '' };
  const realm = await reopened((realm) => realm.create(RealmFlare, row));
  expect(realm.objects(RealmFlare).map((each) => each.toDomainObject())).toEqual([flare]);
});
