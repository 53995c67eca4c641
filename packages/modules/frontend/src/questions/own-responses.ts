import { withResponse, type QuestionResponse, type QuestionResponses } from '@ql/domain/questions';
import { useCallback, useState } from 'react';

const noResponses: readonly QuestionResponse[] = [];

/** The answers of a form that keeps them itself; the initial ones count only at the start. */
export function useOwnResponses(initial = noResponses) {
  const [responses, setResponses] = useState(() =>
    initial.reduce<QuestionResponses>(withResponse, new Map()),
  );

  const respond = useCallback(
    (response: QuestionResponse) => setResponses((current) => withResponse(current, response)),
    [],
  );
  const removeResponse = useCallback(
    ({ question }: QuestionResponse) =>
      setResponses((current) => {
        const rest = new Map(current);
        rest.delete(question.identifier);
        return rest;
      }),
    [],
  );

  return { responses, respond, removeResponse };
}
