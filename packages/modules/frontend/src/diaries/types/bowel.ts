import { entryType, WHEN } from '@ql/domain/diaries';
import {
  Choice,
  createChoicesFromTsEnum,
  followUpErrors,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  PlainTextQuestion,
} from '@ql/domain/questions';

import { IconFoodDrink, IconMedication, IconNotes, IconToilet } from '../../drawings';
import { BristolStoolScaleEnum } from '../../stool-scale';
import { defineDiary } from './define-diary';

const noOrYes = [new Choice('No', false), new Choice('Yes', true)];

export const bowelMovementEntry = entryType({
  key: 'BOWEL-MOVEMENT',
  rows: [
    item(
      new MultipleChoiceQuestion(
        'BowelMovementStoolScale',
        'Which stool type most closely describes this bowel movement?',
        createChoicesFromTsEnum(BristolStoolScaleEnum),
      ),
    ),
    item(new MultipleChoiceQuestion('BowelMovementUrge', 'Did you feel the urge to go?', noOrYes)),
    item(
      new MultipleChoiceQuestion(
        'BowelMovementLeakage',
        'Did you experience any leakage?',
        ['No', 'Minor', 'Moderate', 'Severe'].map((leakage) => new Choice(leakage, leakage)),
      ),
    ),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'BowelMovementLeakageDetail',
        'If you experienced leakage please indicate if any of the following applied:',
        [
          new Choice('I didn’t make it to the toilet on time', 'DidntMakeToiletOnTime'),
          new Choice(
            'The leakage occurred after emptying my bowels',
            'LeakageOccurredAfterEmptyingBowels',
          ),
          new Choice(
            'I had smearing/soiling of my underwear that I wasn’t aware of',
            'UnawareOfSmearingSoilingOfUnderwear',
          ),
        ],
        'Only answer this question if you did experience leakage.',
      ),
    ),
    item(
      new MultipleChoiceQuestion(
        'BowelMovementEmpty',
        'Did you feel like you emptied fully?',
        noOrYes,
      ),
    ),
    item(
      new PlainTextQuestion(
        'BowelMovementNotes',
        'Notes',
        1000,
        'Enter any relevant notes concerning blood, mucus, straining, pain, sensation of a lump coming from your back passage, or details of leakage.',
      ),
    ),
  ],
  errors: [
    [WHEN, 'Please specify when it happened'],
    ['BowelMovementStoolScale', 'Please select the Stool Type'],
    ['BowelMovementUrge', 'Please answer the Urge question'],
    ['BowelMovementLeakage', 'Please answer the Leakage question'],
    ['BowelMovementEmpty', 'Please answer if you have Emptied Fully'],
  ],
  rule: (responses) =>
    followUpErrors(responses, responses.get('BowelMovementLeakage')?.value !== 'No', [
      {
        identifier: 'BowelMovementLeakageDetail',
        unwanted: 'Please only select leakage details if you experienced any leakage',
      },
    ]),
  storedEnums: { BristolStoolScaleChoiceEnum: BristolStoolScaleEnum },
});

interface TextEntry {
  readonly key: string;
  readonly identifier: string;
  readonly question: string;
  readonly withoutWhen: string;
  readonly withoutText: string;
}

const textEntry = ({ key, identifier, question, withoutWhen, withoutText }: TextEntry) =>
  entryType({
    key,
    rows: [item(new PlainTextQuestion(identifier, question, 1000))],
    errors: [
      [WHEN, withoutWhen],
      [identifier, withoutText],
    ],
  });

export const foodDrinkEntry = textEntry({
  key: 'FOOD-OR-DRINK',
  identifier: 'Details',
  question: 'Enter a brief description of the food and/or drink you had.',
  withoutWhen: 'Please specify when you had it',
  withoutText: 'Please enter food and drink details',
});

export const medicationEntry = textEntry({
  key: 'MEDICATION-PLAIN-TEXT',
  identifier: 'Details',
  question:
    'Enter a brief description of the medication you had. Only include medicines related to your bowel function.',
  withoutWhen: 'Please specify when you had it',
  withoutText: 'Please enter the medication details',
});

export const notesEntry = textEntry({
  key: 'NOTES',
  identifier: 'Notes',
  question: 'Enter a brief note.',
  withoutWhen: 'Please specify the note date and time',
  withoutText: 'No notes entered',
});

export const bowelDiary = defineDiary({
  key: 'BOWEL',
  name: 'Bowel diary',
  description:
    'The Bowel Diary is not essential for everyone to complete but you may have been asked to do one by your health care professional. If you are experiencing any bowel symptoms, or have any concerns about your bowel habits and have not seen a health care professional yet, completing the bowel diary may help you to track your bowel symptoms and facilitate a conversation about it.',
  typicalWeeks: 2,
  entries: [
    [
      bowelMovementEntry,
      {
        name: 'Bowel movement',
        label: 'Bowel movement',
        Icon: IconToilet,
        captions: {
          BowelMovementStoolScale: 'Stool type',
          BowelMovementUrge: 'Feeling the urge to go',
          BowelMovementLeakage: 'Leakage',
          BowelMovementLeakageDetail: 'Leakage details',
          BowelMovementEmpty: 'Fully emptied',
        },
      },
    ],
    [
      foodDrinkEntry,
      {
        name: 'Food and drink',
        label: 'Food/drink',
        Icon: IconFoodDrink,
        captions: { Details: 'Type of food or drink' },
      },
    ],
    [
      medicationEntry,
      {
        name: 'Medication',
        label: 'Medication',
        Icon: IconMedication,
        captions: { Details: 'Medication taken in relation to bowel function' },
      },
    ],
    [notesEntry, { name: 'Notes', label: 'Notes', Icon: IconNotes }],
  ],
});
