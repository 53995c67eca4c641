import { onlyQuestions, type AnyQuestion } from '@ql/domain/questions';
import { restoreResponses, storeResponses } from '@ql/persistence/questions';
import { expect, test } from 'vitest';

import { diaryEntries } from './diaries';

function answersTo(question: AnyQuestion): readonly unknown[] {
  switch (question.kind) {
    case 'multipleChoice':
      return question.choices.map(({ value }) => value);
    case 'manyChoices':
      return [question.choices.map(({ value }) => value)];
    case 'pointOnScale':
      return question.choices;
    case 'numeric':
      return [question.minimum ?? 0];
    case 'boolean':
      return [true];
    case 'plainText':
      return ['An answer'];
    default:
      throw new Error(`Give this test an answer to a question of the kind "${question.kind}"`);
  }
}

const asked = [...diaryEntries.keys()].flatMap((type) =>
  onlyQuestions(type.questions).map((question) => ({ type, question })),
);

test.each(asked)(
  'answers to $question.identifier of $type.key can be stored',
  ({ type: { persistenceEnumValueMappers: mappers }, question }) => {
    for (const answer of answersTo(question)) {
      const responses = new Map([[question.identifier, question.restore(answer)]]);
      const stored = storeResponses(responses, mappers);
      expect(restoreResponses(stored, () => question, mappers)).toEqual(responses);
    }
  },
);
