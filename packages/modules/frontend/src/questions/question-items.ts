import type { QuestionSet, QuestionSetItem } from '@ql/domain/questions';

const known = new WeakMap<QuestionSet, readonly QuestionSetItem[]>();

/** In the order of display. The same set gives the same list, so nothing is drawn again for it. */
export function questionsAndInformationAsMemoizedArray(
  set: QuestionSet,
): readonly QuestionSetItem[] {
  const items = known.get(set) ?? [...set.questionsAndInformation.values()];
  known.set(set, items);
  return items;
}
