import {
  Flare,
  FlareJointCategory,
  type Episode,
  type EpisodeRelatedData,
  type FlareAffectedJoint,
} from '@ql/domain/episodes';

import {
  bool,
  list,
  mapped,
  nameIn,
  record,
  recordOf,
  text,
  textOf,
  trimmed,
  zonedDateTime,
} from '../records';

export class RealmEpisodeRelatedData extends recordOf<EpisodeRelatedData>()(
  'realmEpisodeRelatedData',
  {
    id: text,
    type: textOf<EpisodeRelatedData['type']>(),
    linkType: textOf<EpisodeRelatedData['linkType']>(),
    relatedId: text,
  },
) {}

export class RealmEpisode extends recordOf<Episode>()('realmEpisode', {
  id: text,
  startedAt: zonedDateTime,
  reportedAt: zonedDateTime,
  related: list(record(() => RealmEpisodeRelatedData)),
  additionalInformation: trimmed,
}) {}

export class RealmFlareAffectedJoint extends recordOf<FlareAffectedJoint>()(
  'realmFlareAffectedJoint',
  { jointCategory: nameIn(FlareJointCategory), swollen: bool, tender: bool },
) {}

export class RealmFlare extends mapped<Flare>()(
  'realmFlare',
  {
    id: text,
    startedAt: zonedDateTime,
    reportedAt: zonedDateTime,
    affectedJoints: list(record(() => RealmFlareAffectedJoint)),
    medicationInformation: trimmed,
    relatedInformation: trimmed,
  },
  {
    store: (flare) => flare,
    restore: (row) =>
      new Flare(
        row.startedAt,
        row.reportedAt,
        row.affectedJoints,
        // The first versions stored empty texts.
        row.medicationInformation || undefined,
        row.relatedInformation || undefined,
        row.id,
      ),
  },
) {}
