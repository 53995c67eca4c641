import { expect, test } from 'vitest';

import { PlainTextQuestion } from '../questions';
import { responsesWithoutResponse } from '.';

test('one response is left out, and the given ones stay', () => {
  const responses = new Map(
    ['a', 'b', 'c'].map((id) => [id, new PlainTextQuestion(id, id, 10).respond(id)]),
  );
  expect([...responsesWithoutResponse(responses, 'b').keys()]).toEqual(['a', 'c']);
  expect(responses.size).toBe(3);
  expect(() => responsesWithoutResponse(responses, 'd')).toThrow(
    'No question with ID d found in responses',
  );
});
