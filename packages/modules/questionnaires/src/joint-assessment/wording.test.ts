import { throwIfUndefined } from '@ql/core/errors';
import { expect, test } from 'vitest';

import { BodyMapEnum } from './joints';
import { describeLimb, type Symptom } from './wording';

const joint = (name: string) => throwIfUndefined(BodyMapEnum.byPropName(name));

const leftHand = throwIfUndefined(joint('LeftWrist').limb);
const leftFoot = throwIfUndefined(joint('LeftAnkle').limb);
const rightFoot = throwIfUndefined(joint('RightAnkle').limb);

test.each([
  [leftHand, [], 'swollen', 'No swollen joints on your left hand'],
  [leftHand, ['LeftWrist'], 'tender', '1 tender joint on your left hand'],
  [
    leftHand,
    ['LeftWrist', 'LeftHandThumbFingerInterphalangeal'],
    'swollen',
    '2 swollen joints on your left hand',
  ],
  [rightFoot, [], 'tender', 'No tender toes or ankle on your right foot'],
  [leftFoot, ['LeftAnkle'], 'swollen', 'swollen ankle on your left foot'],
  [
    leftFoot,
    ['LeftFootSecondToe', 'LeftAnkle'],
    'tender',
    '1 tender toe and a tender ankle on your left foot',
  ],
  [
    rightFoot,
    ['RightFootSecondToe', 'RightFootThirdToe', 'RightFootFifthToe'],
    'swollen',
    '3 swollen toes on your right foot',
  ],
] as const satisfies readonly [unknown, readonly string[], Symptom, string][])(
  'of %o with %j %s the patient reads "%s"',
  (limb, names, symptom, sentence) => {
    expect(describeLimb(limb, names.map(joint), symptom)).toBe(sentence);
  },
);
