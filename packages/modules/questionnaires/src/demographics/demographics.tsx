import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  answerTo,
  choice,
  createValidator,
  item,
  NumericQuestion,
  PlainTextQuestion,
  requireAnswers,
  type PlainTextQuestionResponseModel,
} from '@ql/domain/questions';
import { ChoicesWithOtherView, PlainTextLook, type AnswerViewProps } from '@ql/frontend/questions';

import { Ethnicity } from './ethnicity';

const Education = createEnum('EducationEnum', {
  NoEducation: new Answer('None', 'NO_EDUCATION'),
  SchoolLeaver: new Answer(
    'School leaving qualifications, such as GCSEs or NVQ levels 1 to 2',
    'SCHOOL_LEAVER',
  ),
  ALevel: new Answer('A levels, NVQ level 3 or similar', 'A_LEVEL'),
  NVQLevels: new Answer('A degree, NVQ level 4, HND or similar', 'NVQ_LEVELS'),
  DegreeOrPostGraduateEducation: new Answer(
    'A post-graduate degree, NVQ level 5 or similar',
    'DEGREE_OR_POST_GRADUATE_EDUCATION',
  ),
});

/** Its limits follow the clock. A stored answer stays readable when the clock is put back. */
class YearOfBirthQuestion extends NumericQuestion {
  protected override check(value: unknown): asserts value is number {
    if (!Number.isInteger(value)) this.refuseKind(value);
  }

  protected override checkMoment(year: number) {
    super.check(year);
  }
}

function yearOfBirthQuestion() {
  const thisYear = LocalDate.now(boundClock()).year();
  return new YearOfBirthQuestion(
    'YearOfBirth',
    'In which year were you born?',
    0,
    thisYear - 130,
    thisYear,
    undefined,
    'For example: 1972',
  );
}

const postcodeQuestion = new PlainTextQuestion(
  'Postcode',
  'What is your postcode?',
  10,
  'For example: AB1 2CD. If your current address is temporary, please enter the postcode of your GP.',
);

const alwaysRequired = requireAnswers([
  'YearOfBirth',
  'Gender',
  'Ethnicity',
  'Education',
  'Postcode',
]);

const description =
  'Your answers to these five questions help clinicians and researchers to understand your condition and how it affects different groups of the population. Your answers are confidential.';

export const morvaWxlDemographicsAssessmentType = defineAssessment({
  key: 'MORVA-WXL-DEMOGRAPHICS',
  name: 'About you',
  description,
  items: () => [
    {
      identifier: 'Information',
      title: 'What is this questionnaire?',
      information: description,
    },
    item(yearOfBirthQuestion(), 'YEAR_OF_BIRTH'),
    item(
      new PlainTextQuestion(
        'Gender',
        'What is your gender?',
        50,
        'If it is not listed, please choose "Other" and type it into the text field.',
      ),
      'GENDER',
    ),
    choice('Ethnicity', 'ETHNICITY', 'What is your ethnicity?', Ethnicity),
    choice(
      'Education',
      'EDUCATION',
      'What is the highest level of education that you have attained?',
      Education,
    ),
    item(postcodeQuestion, 'POSTCODE'),
  ],
  storedEnums: { EthnicityEnum: Ethnicity, EducationEnum: Education },
  validator: createValidator((responses) => {
    const errors = new Map(alwaysRequired.getErrors(responses));
    const postcode = answerTo(responses, postcodeQuestion);
    if (postcode && !/^[A-Z]{1,2}[0-9][A-Z0-9]? ?[0-9][A-Z]{2}$/i.test(postcode)) {
      errors.set('Postcode', `'${postcode}' is not a valid postcode`);
    }
    return errors;
  }),
  views: {
    questionResponseCustomisations: {
      customViews: new Map([
        [
          'Gender',
          (inputs: AnswerViewProps<PlainTextQuestionResponseModel>) => (
            <ChoicesWithOtherView {...inputs} options={['Female', 'Male', 'Prefer not to say']} />
          ),
        ],
      ]),
      looks: new Map([['Postcode', new PlainTextLook(true)]]),
    },
  },
});
