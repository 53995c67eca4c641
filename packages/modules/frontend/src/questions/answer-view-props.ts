import type { QuestionsDisplayMode } from '@ql/domain/questions';
import type { SliderInputs } from '@ql/platform/slider';

import type { ResponseLook } from './response-looks';

/** What the view of an answer is given. It never sees the question. */
export type AnswerViewProps<Model, Look = ResponseLook> = Model & {
  readonly displayMode: QuestionsDisplayMode;
  readonly look?: Look | undefined;
  readonly setScrollingEnabled?: SliderInputs['setScrollingEnabled'];
};
