import { entryType, WHEN } from '@ql/domain/diaries';
import { item, PlainTextQuestion } from '@ql/domain/questions';

import { IconDiaries } from '../../drawings';
import { anyAnswer } from './any-answer';
import { defineDiary } from './define-diary';

interface Aspect {
  readonly identifier: string;
  readonly text: string;
  readonly helpText: string;
}

const thoughtEntry = (key: string, first: Aspect, ...others: readonly Aspect[]) =>
  entryType({
    key,
    rows: [first, ...others].map(({ identifier, text, helpText }) =>
      item(new PlainTextQuestion(identifier, text, 1000, helpText)),
    ),
    errors: [[WHEN, 'Please specify when it happened']],
    rule: anyAnswer(first.identifier),
  });

const look = { name: 'Entry', Icon: IconDiaries };

const fiveAspectsEntry = thoughtEntry(
  'THOUGHT-5-ASPECTS-COMBINED-ENTRY',
  {
    identifier: 'Situation',
    text: 'Situation',
    helpText: 'Where? When? Who with? What happened? How?',
  },
  {
    identifier: 'ThoughtsAndImages',
    text: 'Thoughts & Images',
    helpText:
      'What went through my mind at that time? What disturbed me? If I had those thoughts/images/memories – what did that say or mean about me or the situation?',
  },
  {
    identifier: 'BodyPhysicalSensations',
    text: 'Body / Physical sensations',
    helpText: 'What did I notice in my body? What did I feel? Where did I feel it?',
  },
  {
    identifier: 'MoodsEmotions',
    text: 'Moods/Emotions',
    helpText:
      'What emotion did I feel at that time? What else? How intense was that feeling? (0–100%)',
  },
  {
    identifier: 'BehavioursWhatIDidOrDidntDo',
    text: 'Behaviours / What I did or didn’t do',
    helpText:
      'What helped me cope and get through it? What didn’t I do or what did I avoid doing? What automatic reactions did I have? What would other people have seen me doing?',
  },
);

export const fiveAspectsDiary = defineDiary({
  key: 'THOUGHT-5-ASPECTS',
  name: '5 Aspects diary',
  description:
    'A 5 Aspects diary lets you record significant moods, emotions, thoughts, behaviors and physical sensations along with the situation where you experienced them.',
  typicalWeeks: 1,
  entries: [[fiveAspectsEntry, look]],
});

const thoughtRecordEntry = thoughtEntry(
  'THOUGHT-7-COLUMN-COMBINED-ENTRY',
  {
    identifier: 'SituationOrTrigger',
    text: 'Situation or trigger',
    helpText: 'What happened? Where? Who with? How?',
  },
  {
    identifier: 'FeelingsEmotionsAndBodySensations',
    text: 'Feelings or emotions, and body sensations',
    helpText: 'What did you feel? How intensely did you feel it (0 - 100%)?',
  },
  {
    identifier: 'UnhelpfulThoughtsOrImages',
    text: 'Unhelpful thoughts or images',
    helpText: 'What thoughts or images went through your mind?',
  },
  {
    identifier: 'FactsSupportingUnhelpfulThought',
    text: 'Facts that support the unhelpful thought',
    helpText: 'What evidence is there that supports the unhelpful thought?',
  },
  {
    identifier: 'FactsAgainstUnhelpfulThought',
    text: 'Facts that provide evidence against the unhelpful thought',
    helpText: 'What evidence is there that doesn’t support the unhelpful thought?',
  },
  {
    identifier: 'AlternativeRealisticAndBalancedPerspective',
    text: 'Alternative, more realistic and balanced perspective',
    helpText: 'Weighing up the evidence, is there a different, more balanced thought?',
  },
  {
    identifier: 'NewFeelingsOrEmotions',
    text: 'New feelings or emotions',
    helpText:
      'How do you feel when you consider the more balanced thought? How intensely do you feel it (0 - 100%)?',
  },
);

export const thoughtDiary = defineDiary({
  key: 'THOUGHT-7-COLUMN',
  name: 'Thought diary',
  description:
    'A thought diary lets you record significant feelings, emotions, thoughts, body sensations and the situation in which you experience them.\nIt helps you develop alternative perspectives.',
  typicalWeeks: 1,
  entries: [[thoughtRecordEntry, look]],
});
