import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const Severity = createEnum('MildToVerySevereSymptomWithAbsence', {
  Absence: new Answer('Absence of symptom', 'ABSENCE_OF_SYMPTOM', 0),
  Mild: new Answer('Mild', 'MILD', 1),
  Moderate: new Answer('Moderate', 'MODERATE', 2),
  Severe: new Answer('Severe', 'SEVERE', 3),
  VerySevere: new Answer('Very severe', 'VERY_SEVERE', 4),
});

const ask = (identifier: string, symptom: string) =>
  choice(
    identifier,
    identifier,
    symptom,
    Severity,
    undefined,
    'PositiveToNegative',
    'How severe has this symptom been in the past 2 weeks?',
  );

export const pacSymAssessmentType = defineAssessment({
  key: 'PAC-SYM',
  name: 'PAC-SYM',
  description:
    'This questionnaire asks you about your constipation in the past 2 weeks. Answer each question according to your symptoms, as accurately as possible. There are no right or wrong answers.',
  frequency: Period.ofWeeks(2),
  items: () => [
    ask('ABDOMINAL_DISCOMFORT', 'Discomfort in your stomach'),
    ask('ABDOMINAL_PAIN', 'Pain in your stomach'),
    ask('ABDOMINAL_BLOATING', 'Bloating in your stomach'),
    ask('ABDOMINAL_CRAMPS', 'Stomach cramps'),
    ask('RECTAL_PAIN', 'Painful bowel movements'),
    ask('RECTAL_BURNING', 'Burning in your rectum during or after a bowel movement'),
    ask(
      'RECTAL_BLEEDING_OR_TEARING',
      'Bleeding or tearing of your rectum during or after a bowel movement',
    ),
    ask('STOOL_INCOMPLETE_MOVEMENTS', 'Bowel movements that felt unfinished'),
    ask('STOOL_HARD_MOVEMENTS', 'Bowel movements that were too hard'),
    ask('STOOL_TOO_SMALL_MOVEMENTS', 'Bowel movements that were too small'),
    ask('STOOL_STRAINING_TO_PASS_MOVEMENTS', 'Straining or squeezing to pass a bowel movement'),
    ask(
      'STOOL_FALSE_ALARM',
      'Feeling that you had to pass a bowel movement but could not (a false alarm)',
    ),
  ],
  storedEnums: { MildToVerySevereSymptomWithAbsenceEnum: Severity },
  score: {
    name: 'CUMULATIVE_SCORE',
    minimum: 0,
    maximum: 48,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
