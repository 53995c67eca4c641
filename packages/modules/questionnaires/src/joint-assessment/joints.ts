import { createEnum } from '@ql/core/enumerations';
import { startCase } from '@ql/core/formatting';
import { Answer } from '@ql/domain/questions';

/** A hand with its wrist, or a foot with its ankle: a box on the body that opens a closer view. */
export interface Limb {
  readonly side: 'left' | 'right';
  readonly part: 'hand' | 'foot';
  readonly top: number;
  readonly left: number;
}

const leftHand: Limb = { side: 'left', part: 'hand', top: 209, left: 205 };
const rightHand: Limb = { side: 'right', part: 'hand', top: 209, left: 32 };
const leftFoot: Limb = { side: 'left', part: 'foot', top: 430, left: 150 };
const rightFoot: Limb = { side: 'right', part: 'foot', top: 430, left: 80 };

export const limbs = [leftHand, rightHand, leftFoot, rightFoot];

/** What is pressed, on the body or on the closer view, and how wide its dot is once marked. */
type Place = readonly [top: number, left: number, size: number, markedDiameter: number];

/** What shows in the limb's box on the body while the joint is marked. */
type SmallDot = readonly [top: number, left: number, diameter: number];

export class Joint extends Answer {
  constructor(
    name: string,
    readonly place: Place,
    readonly limb?: Limb,
    readonly smallDot?: SmallDot,
  ) {
    const label = startCase(name);
    const apiValue = label.replace('Thumb Finger', 'Thumb').replaceAll(' ', '_').toUpperCase();
    // Ankles and toes are no part of the published count.
    super(label, apiValue, limb?.part === 'foot' ? 0 : 1);
  }
}

// Left and right are no exact mirrors of each other.
const joints: Readonly<Record<string, readonly [Place, Limb?, SmallDot?]>> = {
  LeftShoulder: [[83, 155, 55, 30]],
  RightShoulder: [[83, 85, 55, 30]],
  LeftElbow: [[145, 183, 55, 17]],
  RightElbow: [[145, 57, 55, 17]],
  LeftWrist: [[301, 72, 55, 90], leftHand, [5, 14, 10]],
  RightWrist: [[300, 135, 55, 90], rightHand, [5, 32, 10]],
  LeftKnee: [[326, 148, 54, 20]],
  RightKnee: [[326, 94, 54, 20]],
  LeftHandLittleFingerMetacarpophalangeal: [[189, 23, 38, 28], leftHand, [24, 15.5, 3.5]],
  LeftHandLittleFingerProximalInterphalangeal: [[125, 20, 44, 22], leftHand, [32, 17, 2.5]],
  LeftHandRingFingerMetacarpophalangeal: [[178, 61, 35, 28], leftHand, [25, 20, 4]],
  LeftHandRingFingerProximalInterphalangeal: [[95, 65, 38, 23], leftHand, [33, 22.5, 3]],
  LeftHandMiddleFingerMetacarpophalangeal: [[160, 96, 42, 34], leftHand, [24, 24.5, 4]],
  LeftHandMiddleFingerProximalInterphalangeal: [[82, 103, 44, 28], leftHand, [33, 27.5, 3]],
  LeftHandIndexFingerMetacarpophalangeal: [[169, 140, 44, 34], leftHand, [21, 28.2, 3.5]],
  LeftHandIndexFingerProximalInterphalangeal: [[94, 150, 44, 29], leftHand, [30, 32.5, 3]],
  LeftHandThumbFingerMetacarpophalangeal: [[235, 172, 44, 40], leftHand, [14, 31, 4]],
  LeftHandThumbFingerInterphalangeal: [[175, 196, 55, 29], leftHand, [20, 36, 3]],
  RightHandLittleFingerMetacarpophalangeal: [[195, 205, 38, 28], rightHand, [24, 37, 3.5]],
  RightHandLittleFingerProximalInterphalangeal: [[129, 204, 44, 22], rightHand, [32, 35.5, 2.5]],
  RightHandRingFingerMetacarpophalangeal: [[177, 170, 35, 28], rightHand, [25, 32, 4]],
  RightHandRingFingerProximalInterphalangeal: [[99, 165, 38, 23], rightHand, [34, 30, 3]],
  RightHandMiddleFingerMetacarpophalangeal: [[163, 128, 42, 34], rightHand, [24, 27.5, 4]],
  RightHandMiddleFingerProximalInterphalangeal: [[82, 122, 44, 28], rightHand, [33, 25, 3]],
  RightHandIndexFingerMetacarpophalangeal: [[169, 82, 44, 34], rightHand, [21, 24, 3.5]],
  RightHandIndexFingerProximalInterphalangeal: [[94, 74, 44, 29], rightHand, [30, 20, 3]],
  RightHandThumbFingerMetacarpophalangeal: [[235, 48, 44, 40], rightHand, [14, 21, 4]],
  RightHandThumbFingerInterphalangeal: [[175, 18, 55, 30], rightHand, [19, 17, 3]],
  LeftAnkle: [[280, 110, 55, 90], leftFoot, [6, 19, 12]],
  RightAnkle: [[280, 90, 55, 90], rightFoot, [6, 32, 12]],
  LeftFootFirstToeBigToe: [[32, 180, 48, 40], leftFoot, [37, 28, 5]],
  LeftFootSecondToe: [[50, 135, 45, 25], leftFoot, [37, 33, 3]],
  LeftFootThirdToe: [[65, 105, 30, 26], leftFoot, [37, 36, 3]],
  LeftFootFourthToe: [[80, 63, 40, 25], leftFoot, [36, 39, 3]],
  LeftFootFifthToe: [[120, 28, 44, 20], leftFoot, [34, 41, 3]],
  RightFootFirstToeBigToe: [[32, 35, 48, 40], rightFoot, [38, 31, 4]],
  RightFootSecondToe: [[50, 83, 45, 25], rightFoot, [38, 28, 3]],
  RightFootThirdToe: [[65, 128, 30, 26], rightFoot, [38, 24.5, 3]],
  RightFootFourthToe: [[80, 160, 44, 25], rightFoot, [36.5, 21.5, 3]],
  RightFootFifthToe: [[125, 189, 44, 20], rightFoot, [34.5, 18.5, 3]],
};

export const BodyMapEnum = createEnum(
  'BodyMap',
  Object.fromEntries(Object.entries(joints).map(([name, row]) => [name, new Joint(name, ...row)])),
);
