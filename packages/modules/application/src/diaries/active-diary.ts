import { IllegalStateError } from '@ql/core/errors';
import type { Diary } from '@ql/domain/diaries';
import { activeDiaryByIdSelector } from '@ql/state/diaries';
import { select, type SagaGenerator } from 'typed-redux-saga';

/** As it is now: a screen may hold it as it was before the latest change. */
export function* activeDiary(id: string): SagaGenerator<Diary> {
  const diary = yield* select(activeDiaryByIdSelector, id);
  if (diary) return diary;
  throw new IllegalStateError(`No Active Diary found for ID ${id}`);
}
