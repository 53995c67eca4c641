import type { QuestionsDisplayMode } from '@ql/domain/questions';

import type { QuestionResponseFrontendConfig } from './response-configs';

/** What the view of an answer is given. It never sees the question. */
export type AnswerViewProps<Model, Config = QuestionResponseFrontendConfig> = Model & {
  readonly displayMode: QuestionsDisplayMode;
  readonly config?: Config | undefined;
  /** Scrolling must rest while a finger moves a slider. */
  readonly setScrollingEnabled?: ((enabled: boolean) => void) | undefined;
};
