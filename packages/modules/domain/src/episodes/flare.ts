import type { ZonedDateTime } from '@ql/core/dates';
import { CheckArgument } from '@ql/core/errors';
import { random } from '@ql/platform/random';

export const FlareJointCategory = {
  LeftHand: 'LeftHand',
  LeftWrist: 'LeftWrist',
  LeftElbow: 'LeftElbow',
  LeftShoulder: 'LeftShoulder',
  LeftKnee: 'LeftKnee',
  LeftFoot: 'LeftFoot',
  RightHand: 'RightHand',
  RightWrist: 'RightWrist',
  RightElbow: 'RightElbow',
  RightShoulder: 'RightShoulder',
  RightKnee: 'RightKnee',
  RightFoot: 'RightFoot',
} as const;
export type FlareJointCategory = keyof typeof FlareJointCategory;

export interface FlareAffectedJoint {
  readonly jointCategory: FlareJointCategory;
  readonly swollen: boolean;
  readonly tender: boolean;
}

/** How episodes were reported once. Stored ones are still shown and sent. */
export class Flare {
  constructor(
    readonly startedAt: ZonedDateTime,
    readonly reportedAt: ZonedDateTime,
    readonly affectedJoints: readonly FlareAffectedJoint[],
    readonly medicationInformation?: string,
    readonly relatedInformation?: string,
    readonly id = random.uuid(),
  ) {
    CheckArgument.isGreaterThan(affectedJoints.length, 0);
  }
}
