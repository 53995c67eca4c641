import { useEffect, useEffectEvent } from 'react';

import { noteAnswer } from '../second-tap/answers';
import { pick } from './pick';
import type { DateTimePickerInputs } from './types';

/** Lies above the page, so it draws nothing itself. */
export function DateTimePicker(inputs: DateTimePickerInputs) {
  const open = useEffectEvent((signal: AbortSignal) => pick(inputs, signal));
  const answer = useEffectEvent((date: Date | undefined) =>
    date ? inputs.onConfirm(date) : inputs.onCancel(),
  );

  useEffect(() => {
    if (!inputs.isVisible) return undefined;
    const hidden = new AbortController();
    void open(hidden.signal).then((date) => {
      void noteAnswer();
      if (!hidden.signal.aborted) answer(date);
    });
    return () => hidden.abort();
  }, [inputs.isVisible]);

  return null;
}
