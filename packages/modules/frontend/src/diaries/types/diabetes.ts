import { createEnum, EnumValue } from '@ql/core/enumerations';
import { entryType, WHEN } from '@ql/domain/diaries';
import {
  BooleanQuestion,
  Choice,
  ChoiceScaleType,
  item,
  MultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
} from '@ql/domain/questions';

import { IconDiaries } from '../../drawings';
import { CheckboxLook } from '../../questions';
import { anyAnswer } from './any-answer';
import { defineDiary } from './define-diary';

const EntryRelationToMealChoiceEnum = createEnum('EntryRelationToMealChoiceEnumValue', {
  Correction: new EnumValue('Correction'),
  PreMeal: new EnumValue('Before meal'),
  PostMeal: new EnumValue('After meal'),
});

const { PreMeal, PostMeal, Correction } = EntryRelationToMealChoiceEnum;

const insulin = ['InsulinBackground', 'InsulinQuickActing'];
const withoutAnyAnswer = anyAnswer('BloodGlucose');

const entry = entryType({
  key: 'DIABETES-COMBINED-ENTRY',
  rows: [
    item(new NumericQuestion('BloodGlucose', 'Blood glucose', 1, 0, 49, 'mmol/L')),
    item(new NumericQuestion('Carbohydrates', 'Carbohydrates', 0, 0, 600, 'g')),
    item(new NumericQuestion('InsulinBackground', 'Insulin - background', 1, 0, 500, 'units')),
    item(new NumericQuestion('InsulinQuickActing', 'Insulin - quick acting', 1, 0, 500, 'units')),
    item(new BooleanQuestion('Hypo', 'Hypoglycemia', 'Check the box if you had hypo symptoms.')),
    item(
      new MultipleChoiceQuestion(
        'EntryRelationToMeal',
        'Reason for diary entry',
        [PreMeal, PostMeal, Correction].map((value) => new Choice(value.description, value)),
        ChoiceScaleType.None,
        'When was this entry in relation to your meals?',
      ),
    ),
    item(
      new PlainTextQuestion(
        'Notes',
        'Notes',
        1000,
        'Use this space to record any extra information such as physical activity or ketones',
      ),
    ),
  ],
  errors: [[WHEN, 'Please specify the date and time']],
  rule(responses) {
    const isCorrection = responses.get('EntryRelationToMeal')?.value === Correction;
    const hasInsulin = insulin.some((identifier) => responses.has(identifier));
    return new Map([
      ...withoutAnyAnswer(responses),
      ...(isCorrection && !hasInsulin
        ? [
            [
              'EntryRelationToMeal',
              'If this is a correction you must input your insulin dose',
            ] as const,
          ]
        : []),
    ]);
  },
  storedEnums: { EntryRelationToMealChoiceEnum },
});

export const diabetesDiary = defineDiary({
  key: 'DIABETES',
  name: 'Diabetes diary',
  description: 'Keep track of your insulin, blood glucose, hypos, carbs and any relevant notes.',
  typicalWeeks: 2,
  entries: [
    [
      entry,
      {
        name: 'Entry',
        Icon: IconDiaries,
        captions: { Carbohydrates: 'Carbs', Hypo: 'Hypo' },
        questionResponseCustomisations: {
          looks: new Map([['Hypo', new CheckboxLook('I experienced hypo symptoms', true)]]),
        },
      },
    ],
  ],
});
