import type { QuestionsDisplayMode } from '@ql/domain/questions';

import type { ResponseLook } from './response-looks';

/** What the view of an answer is given. It never sees the question. */
export type AnswerViewProps<Model, Look = ResponseLook> = Model & {
  readonly displayMode: QuestionsDisplayMode;
  readonly look?: Look | undefined;
  /** Scrolling must rest while a finger moves a slider. */
  readonly setScrollingEnabled?: ((enabled: boolean) => void) | undefined;
};
