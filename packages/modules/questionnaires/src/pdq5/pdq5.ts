import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const NeverToAlmostAlways = createEnum('NeverToAlmostAlwaysEnum', {
  Never: new Answer('Never', 'NEVER', 0),
  Rarely: new Answer('Rarely', 'RARELY', 1),
  Sometimes: new Answer('Sometimes', 'SOMETIMES', 2),
  Often: new Answer('Often', 'OFTEN', 3),
  AlmostAlways: new Answer('Almost always', 'ALMOST_ALWAYS', 4),
});

const ask = (identifier: string, apiKey: string, problem: string) =>
  choice(
    identifier,
    apiKey,
    `During the <b>past 4 weeks</b>, how often did you <b>${problem}?</b>`,
    NeverToAlmostAlways,
  );

export const pdq5AssessmentType = defineAssessment({
  key: 'PDQ-5',
  name: 'PDQ-5',
  description:
    'The Perceived Deficit Questionnaire describes five situations in which people have problems with memory, attention or concentration, and asks how often each happened to you in the past 4 weeks. Please answer every question with the answer that comes closest.',
  frequency: Period.ofWeeks(4),
  items: () => [
    ask(
      'TroubleGettingThingsOrganised',
      'TROUBLE_GETTING_THINGS_ORGANISED',
      'have trouble getting things organised',
    ),
    ask(
      'TroubleConcentrating',
      'TROUBLE_CONCENTRATING',
      'have trouble concentrating on things like a television programme or a book',
    ),
    ask('ForgetCurrentDate', 'FORGET_CURRENT_DATE', 'forget the date unless you looked it up'),
    ask(
      'ForgetTopicOfConversationAfterAPhoneCall',
      'FORGET_TOPIC_OF_CONVERSATION_AFTER_A_PHONE_CALL',
      'forget what you talked about after a telephone conversation',
    ),
    ask(
      'FeelLikeMyMindWentBlank',
      'FEEL_LIKE_MY_MIND_WENT_BLANK',
      'feel that your mind went totally blank',
    ),
  ],
  storedEnums: { NeverToAlmostAlwaysEnum: NeverToAlmostAlways },
  score: {
    name: 'PDQ-5',
    minimum: 0,
    maximum: 20,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
