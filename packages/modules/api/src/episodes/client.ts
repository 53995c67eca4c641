import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type {
  Episode,
  EpisodeRelatedData,
  Flare,
  FlareAffectedJoint,
  FlareJointCategory,
} from '@ql/domain/episodes';

import { path, storedLocation, utcInstantText, type PlatformClient } from '../requests';

const jointCodes: Readonly<Record<FlareJointCategory, string>> = {
  LeftHand: 'HAND_LEFT',
  LeftWrist: 'WRIST_LEFT',
  LeftElbow: 'ELBOW_LEFT',
  LeftShoulder: 'SHOULDER_LEFT',
  LeftKnee: 'KNEE_LEFT',
  LeftFoot: 'FOOT_LEFT',
  RightHand: 'HAND_RIGHT',
  RightWrist: 'WRIST_RIGHT',
  RightElbow: 'ELBOW_RIGHT',
  RightShoulder: 'SHOULDER_RIGHT',
  RightKnee: 'KNEE_RIGHT',
  RightFoot: 'FOOT_RIGHT',
};

function jointsPayload(joints: readonly FlareAffectedJoint[]) {
  const payload = new Map(
    joints.map(({ jointCategory, swollen, tender }) => [
      jointCodes[jointCategory],
      { swollen, tender },
    ]),
  );
  if (payload.size < joints.length) throw new IllegalArgumentError('A joint is listed twice');
  return Object.fromEntries(payload);
}

/** Both locations are those that the platform answered with. */
interface EpisodeLink {
  readonly episodeLocation: string;
  readonly relatedDataLocation: string;
  readonly relatedDataType: EpisodeRelatedData['type'];
  readonly linkType: EpisodeRelatedData['linkType'];
}

function relationOf({ linkType, relatedDataType }: EpisodeLink): string {
  if (linkType === 'required' && relatedDataType === 'assessment') return 'initial-assessment';
  if (linkType === 'optional' && relatedDataType === 'administration') return 'treatment';
  throw new IllegalStateError(`Unsupported related data link type: ${linkType}`);
}

export const episodesClient = ({ records }: PlatformClient) => ({
  recordFlare: records(
    'POST',
    (_, patient) => path`/patients/${patient}/conditions/rheumatoid-arthritis/flares`,
    (flare: Flare) => ({
      reportedAt: utcInstantText(flare.reportedAt),
      startedAt: utcInstantText(flare.startedAt),
      affectedJoints: jointsPayload(flare.affectedJoints),
      additionalInformation: flare.relatedInformation || undefined,
      medicationInformation: flare.medicationInformation || undefined,
    }),
  ),

  recordEpisode: records(
    'POST',
    (_, patient) => path`/patients/${patient}/episodes`,
    (episode: Episode) => ({
      whenRecorded: utcInstantText(episode.reportedAt),
      whenStarted: utcInstantText(episode.startedAt),
      additionalInformation: episode.additionalInformation,
    }),
  ),

  recordEpisodeRelatedData: records(
    'PATCH',
    ({ episodeLocation }) => storedLocation(episodeLocation),
    (link: EpisodeLink) => ({
      links: [{ href: link.relatedDataLocation, rel: relationOf(link) }],
    }),
  ),
});
