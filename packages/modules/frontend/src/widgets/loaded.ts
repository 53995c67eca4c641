import { ensureIsError } from '@ql/core/errors';
import { reportOnce } from '@ql/core/reporting';
import { useCallback, useEffect, useState } from 'react';

interface Answer<Value> {
  readonly question?: object;
  readonly value?: Value;
  readonly error?: Error;
}

/** The answer to the newest question. The one before it stays until then. */
export function useLoaded<Value>(load: () => Promise<Value>) {
  const [question, setQuestion] = useState({ load });
  const [answer, setAnswer] = useState<Answer<Value>>({});
  if (question.load !== load) setQuestion({ load });

  useEffect(() => {
    let isWanted = true;
    question.load().then(
      (value) => isWanted && setAnswer({ question, value }),
      (thrown: unknown) => {
        const error = ensureIsError(thrown);
        reportOnce(error);
        if (isWanted) setAnswer({ question, error });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [question]);

  return {
    value: answer.value,
    error: answer.error,
    isLoading: answer.question !== question,
    again: useCallback(() => setQuestion({ load }), [load]),
  };
}
