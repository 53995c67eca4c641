import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, item, PointOnScaleQuestion, type Answers } from '@ql/domain/questions';

const problemsWith = (enumName: string, activity: string, unableToDo: string) =>
  createEnum(enumName, {
    NoProblems: new Answer(`I have no problems ${activity}`, 'NO_PROBLEMS'),
    Slight: new Answer(`I have slight problems ${activity}`, 'SLIGHT_PROBLEMS'),
    Moderate: new Answer(`I have moderate problems ${activity}`, 'MODERATE_PROBLEMS'),
    Severe: new Answer(`I have severe problems ${activity}`, 'SEVERE_PROBLEMS'),
    UnableToDo: new Answer(`I am unable to ${unableToDo}`, 'UNABLE_TO_DO'),
  });

const Mobility = problemsWith('MobilityEnumValue', 'walking about', 'walk about');
const SelfCare = problemsWith(
  'SelfCareEnumValue',
  'washing or dressing myself',
  'wash or dress myself',
);
const UsualActivities = problemsWith(
  'UsualActivitiesEnumValue',
  'doing my usual activities',
  'do my usual activities',
);

const PainDiscomfort = createEnum('PainDiscomfortEnumValue', {
  None: new Answer('I have no pain or discomfort', 'NONE'),
  Slight: new Answer('I have slight pain or discomfort', 'SLIGHT'),
  Moderate: new Answer('I have moderate pain or discomfort', 'MODERATE'),
  Severe: new Answer('I have severe pain or discomfort', 'SEVERE'),
  Extreme: new Answer('I have extreme pain or discomfort', 'EXTREME'),
});

const AnxietyDepression = createEnum('AnxietyDepressionEnumValue', {
  None: new Answer('I am not anxious or depressed', 'NONE'),
  Slight: new Answer('I am slightly anxious or depressed', 'SLIGHT'),
  Moderate: new Answer('I am moderately anxious or depressed', 'MODERATE'),
  Severe: new Answer('I am severely anxious or depressed', 'SEVERE'),
  Extreme: new Answer('I am extremely anxious or depressed', 'EXTREME'),
});

const ask = (identifier: string, apiKey: string, dimension: string, answers: Answers) =>
  choice(
    identifier,
    apiKey,
    dimension,
    answers,
    undefined,
    'PositiveToNegative',
    'Please choose the answer that best describes your health TODAY.',
  );

export const eq5D5LAssessmentType = defineAssessment({
  key: 'EQ-5D-5L',
  name: 'EQ-5D-5L',
  description:
    'EQ-5D is a family of instruments that describe and value health across a wide range of disease areas.',
  frequency: Period.ofWeeks(1),
  items: () => [
    ask('Mobility', 'MOBILITY', 'Mobility', Mobility),
    ask('SelfCare', 'SELF_CARE', 'Self-care', SelfCare),
    ask(
      'UsualActivities',
      'USUAL_ACTIVITIES',
      'Usual activities (for example work, study, housework, family or leisure activities)',
      UsualActivities,
    ),
    ask('PainDiscomfort', 'PAIN_OR_DISCOMFORT', 'Pain or discomfort', PainDiscomfort),
    ask('AnxietyDepression', 'ANXIETY_OR_DEPRESSION', 'Anxiety or depression', AnxietyDepression),
    item(
      new PointOnScaleQuestion(
        'Duradu',
        'How good or bad is your health TODAY?',
        0,
        100,
        1,
        'The worst health you can imagine',
        'The best health you can imagine',
        'HighIsPositiveLowIsNegative',
      ),
      'OVERALL_DURADU',
    ),
  ],
  storedEnums: {
    MobilityEnum: Mobility,
    SelfCareEnum: SelfCare,
    UsualActivitiesEnum: UsualActivities,
    PainDiscomfortEnum: PainDiscomfort,
    AnxietyDepressionEnum: AnxietyDepression,
  },
  score: {
    name: 'OVERALL_DURADU',
    minimum: 0,
    maximum: 100,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
