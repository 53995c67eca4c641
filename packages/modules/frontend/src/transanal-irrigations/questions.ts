import {
  choice,
  createChoicesFromTsEnum,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  NumericQuestion,
  pastMoment,
  PlainTextQuestion,
  PointOnScaleQuestion,
  ScaleType,
  textChoice,
} from '@ql/domain/questions';
import {
  irrigationQuestionIds,
  TransanalIrrigationDeviceEnum,
} from '@ql/domain/transanal-irrigations';

import { BowelSymptomsMedicationEnum, BristolStoolScaleEnum } from '../stool-scale';

const { WhenIrrigated, WhichDevice } = irrigationQuestionIds;

export const when = pastMoment(WhenIrrigated, 'When was the irrigation performed?');
export const device = new MultipleChoiceQuestion(
  WhichDevice,
  'Which device did you use?',
  createChoicesFromTsEnum(TransanalIrrigationDeviceEnum),
);
export const water = new NumericQuestion(
  'HowMuchWater',
  'How much water did you use?',
  0,
  1,
  2000,
  'mL',
  'Please do not use more than instructed by your clinician',
);
export const stool = choice(
  'EvacuationBristolStoolScale',
  'EVACUATION_BRISTOL_STOOL_SCALE',
  'Please select the best representation of your resulting evacuation:',
  BristolStoolScaleEnum,
);
export const completeness = new PointOnScaleQuestion(
  'EvacuationCompleteness',
  'Please rate the completeness of the evacuation?',
  0,
  10,
  1,
  'Incomplete',
  'Complete',
  ScaleType.HighIsPositiveLowIsNegative,
);
export const medicines = new ManyChoicesMultipleChoiceQuestion(
  'BowelSymptomsMedication',
  'What kinds of medication, if any, are you currently using to manage your bowel symptoms? ',
  createChoicesFromTsEnum(BowelSymptomsMedicationEnum),
);
export const tracking = textChoice(
  'TrackingMedication',
  'TRACKING_MEDICATION',
  'Are you using this app to track your medication?',
  [
    ["Yes, I'm recording medication in this app", 'Yes', 'YES'],
    [
      "No, I'm not taking any medication related to my condition or otherwise",
      'TakingNoMedication',
      'TAKING_NO_MEDICATION',
    ],
    ["No, I'm not recording medication in this app", 'NotInThisApp', 'NOT_IN_THIS_APP'],
  ],
  'Using this app to record all of the medication that you take, related to your bowel condition or otherwise, is important to help you and your clinic understand your bowel condition and progress.',
);
export const comments = new PlainTextQuestion(
  'Comments',
  'Do you have any comments related to using this device?',
  1000,
  'Note: These comments are not monitored and are not for reporting urgent problems. If you have an urgent problem please contact your clinic.',
);
