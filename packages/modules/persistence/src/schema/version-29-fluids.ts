import { LocalDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { ifReadable } from '@ql/core/reporting';
import { random } from '@ql/platform/random';

// Version 29 repairs bladder diaries with amounts that the platform refuses.

const MOST = 2000;

export interface DiaryEntry {
  readonly type: string;
  readonly whenRecorded: string;
  readonly responses: string;
}

interface Response {
  readonly questionId: string;
  readonly value: { readonly value: number };
}

const isAmount = ({ questionId }: Response) =>
  questionId === 'FluidInAmount' || questionId === 'FluidOutAmount';

const responsesOf = (entry: DiaryEntry): readonly Response[] => JSON.parse(entry.responses);

export const isTooLarge = (entry: DiaryEntry) =>
  ['FLUID-IN', 'FLUID-OUT'].includes(entry.type) &&
  !!ifReadable(entry, responsesOf)?.some(
    (response) => isAmount(response) && response.value.value > MOST,
  );

/** Entries with the largest amount and one with what is left, a millisecond apart. */
export function split(entry: DiaryEntry) {
  const responses = responsesOf(entry);
  const amount = throwIfUndefined(responses.findLast(isAmount));
  const others = responses.filter((response) => !isAmount(response));
  const total = amount.value.value;
  const whenRecorded = LocalDateTime.parse(entry.whenRecorded);
  return Array.from({ length: Math.ceil(total / MOST) }, (_, index) => {
    const when = whenRecorded.plusNanos(index * 1_000_000).toString();
    const value = Math.min(MOST, total - index * MOST);
    const part = { ...amount, value: { ...amount.value, value } };
    return {
      id: random.uuid(),
      type: entry.type,
      when: `DATE::${when}`,
      whenRecorded: when,
      responses: JSON.stringify([part, ...others]),
    };
  });
}
