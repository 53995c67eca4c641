import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, item, optional, PlainTextQuestion } from '@ql/domain/questions';

const StronglyAgreeToStronglyDisagreeEnum = createEnum('StronglyAgreeToStronglyDisagreeEnumValue', {
  StronglyDisagree: new Answer('Strongly disagree', 'STRONGLY_DISAGREE'),
  Disagree: new Answer('Disagree', 'DISAGREE'),
  Neutral: new Answer('Neutral', 'NEUTRAL'),
  Agree: new Answer('Agree', 'AGREE'),
  StronglyAgree: new Answer('Strongly agree', 'STRONGLY_AGREE'),
});

const statement = (identifier: string, text: string) =>
  choice(
    identifier,
    identifier,
    text,
    { values: StronglyAgreeToStronglyDisagreeEnum.values.toReversed() },
    undefined,
    'PositiveToNegative',
    'How strongly do you agree or disagree with this statement?',
  );

export const snsAssessmentType = defineAssessment({
  key: 'SNS-TREATMENT-SATISFACTION-QUESTIONNAIRE',
  name: 'SNS Satisfaction',
  description:
    'This questionnaire is used to understand how satisfied you are with your treatment by a sacral nerve stimulation (SNS) implant. Please complete it only when your clinician asks you to.',
  items: () => [
    statement('WOULD_REPEAT_TREATMENT', 'I would choose to have this treatment again.'),
    statement('WOULD_RECOMMEND', 'I would recommend this treatment to others.'),
    optional(
      item(
        new PlainTextQuestion(
          'COMMENT',
          'Do you have any comments or feedback on your treatment?',
          1000,
        ),
        'COMMENT',
      ),
    ),
  ],
  storedEnums: { StronglyAgreeToStronglyDisagreeEnum },
});
