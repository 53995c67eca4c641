import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  createChoicesFromTsEnum,
  followUpErrors,
  item,
  ManyChoicesMultipleChoiceQuestion,
  NumericQuestion,
} from '@ql/domain/questions';

import { notes, numberFirst } from '../daily-records';

const WhichBreathingExercisesDone = createEnum('WhichBreathingExercisesDone', {
  ACBT: new Answer('Active cycle of breathing techniques (ACBT)', 'ACBT'),
  Acapella: new Answer('Airway clearance with an Acapella device', 'ACAPELLA'),
  OtherAirwayClearance: new Answer(
    'Another airway clearance technique (please note it in the last question)',
    'OTHER_AIRWAY_CLEARANCE',
  ),
  NasalClearance: new Answer('Nasal clearance', 'NASAL_CLEARANCE'),
  NasalBreathing: new Answer('Nasal breathing', 'NASAL_BREATHING'),
  DiaphragmBreathing: new Answer('Diaphragm breathing', 'DIAPHRAGM_BREATHING'),
  RateSlowing: new Answer('Slowing the breathing rate', 'RATE_SLOWING'),
  RhythmControl: new Answer('Rhythm control (rectangle breathing)', 'RHYTHM_CONTROL'),
  CoughSuppression: new Answer('Cough suppression', 'COUGH_SUPPRESSION'),
  SniffAndBlowRescueBreathing: new Answer(
    'Sniff-and-blow rescue breathing',
    'SNIFF_AND_BLOW_RESCUE_BREATHING',
  ),
  NeckAndThroatStretches: new Answer('Neck and throat stretches', 'NECK_AND_THROAT_STRETCHES'),
  VoiceExercises: new Answer('Voice exercises', 'VOICE_EXERCISES'),
  Steaming: new Answer('Steam inhalation', 'STEAMING'),
  Other: new Answer(
    'Other breathing exercises (please note them in the last question)',
    'OTHER_BREATHING_EXERCISES',
  ),
});

const minutesQuestion = new NumericQuestion(
  'TimeSpentOnBreathingExercises',
  "How much time have you spent on your prescribed breathing exercises since yesterday's questions?",
  0,
  0,
  999,
  'minutes',
  "Please enter the total number of minutes. If you didn't exercise, enter 0.",
);

export const dailyBreathingExercisesAssessmentType = defineAssessment({
  key: 'MORVA-WXL-DAILY-BREATHING-EXERCISES',
  name: 'Daily Breathing Exercises',
  description: 'Record your daily breathing exercises with this short questionnaire.',
  frequency: Period.ofDays(1),
  items: () => [
    item(minutesQuestion, 'TIME_SPENT_ON_BREATHING_EXERCISES'),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'WhichBreathingExercisesDone',
        'Which breathing exercises did you do in that time?',
        createChoicesFromTsEnum(WhichBreathingExercisesDone),
        'Select all that apply.',
      ),
      'WHICH_BREATHING_EXERCISES_DONE',
    ),
    notes(
      'NotesAboutBreathingExercises',
      'NOTES_ABOUT_BREATHING_EXERCISES',
      'breathing exercises',
      1000,
    ),
  ],
  storedEnums: { WhichBreathingExercisesDoneEnum: WhichBreathingExercisesDone },
  validator: numberFirst(
    minutesQuestion,
    "You didn't say how many minutes of breathing exercises you did. Enter 0 if you didn't do any",
    (responses, hasExercised) =>
      followUpErrors(responses, hasExercised, [
        {
          identifier: 'WhichBreathingExercisesDone',
          missing: 'Question 2 must be answered if you did breathing exercises',
          unwanted:
            "You said you didn't do any breathing exercises but selected a type of exercise.",
        },
      ]),
  ),
  chart: { axisStep: 60 },
  score: {
    name: 'TIME_SPENT_ON_BREATHING_EXERCISES',
    minimum: 0,
    maximum: 999,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
