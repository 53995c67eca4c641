import { createEnum } from '@ql/core/enumerations';
import { throwIfUndefined } from '@ql/core/errors';
import { ScoreCategory } from '@ql/domain/assessments';
import { Answer } from '@ql/domain/questions';

import { numberedDisc } from '../borg';

export const effortBands = createEnum('DailyActivityRecordAssessmentStoreCategory', {
  Light: new ScoreCategory('Light', 6, 12, 'BLUE'),
  Hard: new ScoreCategory('Hard', 12, 17, 'GREEN'),
  VeryHard: new ScoreCategory('Very hard', 17, Infinity, 'RED'),
});

function effort(label: string, level: number) {
  const band = effortBands.values.find(({ upperExclusiveBound }) => level < upperExclusiveBound);
  return new Answer(label, level, level, numberedDisc(level, throwIfUndefined(band).colour));
}

export const Effort = createEnum('HowHardDidYouWorkEnumValue', {
  NoExertionAtAll: effort('No exertion at all', 6),
  NoExertionToExtremelyLight: effort('No exertion to extremely light', 7),
  ExtremelyLight: effort('Extremely light', 7.5),
  ExtremelyLightToVeryLight: effort('Extremely light to very light', 8),
  VeryLight: effort('Very light', 9),
  VeryLightToLight: effort('Very light to light', 10),
  Light: effort('Light', 11),
  LightToSomewhatHard: effort('Light to somewhat hard', 12),
  SomewhatHard: effort('Somewhat hard', 13),
  SomewhatHardToHard: effort('Somewhat hard to hard', 14),
  HardHeavy: effort('Hard (heavy)', 15),
  HardToVeryHard: effort('Hard to very hard', 16),
  VeryHard: effort('Very hard', 17),
  VeryHardToExtremelyHard: effort('Very hard to extremely hard', 18),
  ExtremelyHard: effort('Extremely hard', 19),
  MaximalExertion: effort('Maximal exertion', 20),
});
