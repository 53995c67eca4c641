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
  readableList,
  record,
  recordOf,
  text,
  textOf,
  trimmed,
  zonedDateTime,
} from '../records';

export class StoredEpisodeRelatedData extends recordOf<EpisodeRelatedData>()(
  'realmEpisodeRelatedData',
  {
    id: text,
    type: textOf<EpisodeRelatedData['type']>(),
    linkType: textOf<EpisodeRelatedData['linkType']>(),
    relatedId: text,
  },
) {}

export class StoredEpisode extends recordOf<Episode>()('realmEpisode', {
  id: text,
  startedAt: zonedDateTime,
  reportedAt: zonedDateTime,
  related: readableList(record(() => StoredEpisodeRelatedData)),
  additionalInformation: trimmed,
}) {}

export class StoredFlareAffectedJoint extends recordOf<FlareAffectedJoint>()(
  'realmFlareAffectedJoint',
  { jointCategory: nameIn(FlareJointCategory), swollen: bool, tender: bool },
) {}

export class StoredFlare extends mapped<Flare>()(
  'realmFlare',
  {
    id: text,
    startedAt: zonedDateTime,
    reportedAt: zonedDateTime,
    affectedJoints: list(record(() => StoredFlareAffectedJoint)),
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
