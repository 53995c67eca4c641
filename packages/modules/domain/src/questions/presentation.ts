import type { ComponentType, ReactNode } from 'react';

import type { Picture } from './choices';
import type { QuestionResponse, QuestionResponses } from './question';
import type { QuestionResponsesModel } from './response-models';
import type { QuestionInformation, QuestionSet } from './sets';
import type { QuestionErrors } from './validators';

/** One question on each page, or all on one form. */
export const QuestionsDisplayMode = { Paged: 'Paged', Inline: 'Inline' } as const;
export type QuestionsDisplayMode = keyof typeof QuestionsDisplayMode;

export const MultipleChoiceDisplayTypes = {
  SingleColumnDisplayAll: 'SingleColumnDisplayAll',
  DropDown: 'DropDown',
  Tiled: 'Tiled',
  Pills: 'Pills',
} as const;
export type MultipleChoiceDisplayTypes = keyof typeof MultipleChoiceDisplayTypes;

export const QuestionInformationTextAlignment = {
  left: 'left',
  right: 'right',
  center: 'center',
  justify: 'justify',
} as const;
export type QuestionInformationTextAlignment = keyof typeof QuestionInformationTextAlignment;

/** How the answer to one question is shown. Two questions of a form in "double" stand side by side. */
export interface ResponseLook {
  readonly columnLayout: 'single' | 'double';
}

interface CustomQuestionResponseViews {
  // A method, because each view expects the model of its own question.
  view(model: QuestionResponsesModel & { readonly displayMode: QuestionsDisplayMode }): ReactNode;
}

export type CustomQuestionResponseView = CustomQuestionResponseViews['view'];

/** By question identifier. */
export interface QuestionResponseCustomisations {
  readonly looks?: ReadonlyMap<string, ResponseLook>;
  readonly customViews?: ReadonlyMap<string, CustomQuestionResponseView>;
}

export interface QuestionLook {
  /** Hides the help text until this icon is pressed. */
  readonly IconHelpTextHideAndReveal?: Picture;
  readonly questionAndResponseInline?: boolean;
  readonly questionBadge?: {
    readonly text: string;
    readonly color: string;
    readonly backgroundColor: string;
  };
  readonly layoutWrapperStyle?: object;
}

/** By question identifier; only on forms. */
export interface QuestionViewCustomisations {
  readonly looks?: ReadonlyMap<string, QuestionLook>;
}

interface QuestionInformationView {
  readonly information: QuestionInformation;
  readonly questionInformationLook?: QuestionInformationLook;
}

export interface InlineQuestionInformationViewProps extends QuestionInformationView {
  readonly displayMode: 'Inline';
}

export interface PagedQuestionInformationViewProps extends QuestionInformationView {
  readonly displayMode: 'Paged';
  readonly moveToNextPage: () => void;
}

export type QuestionInformationViewProps =
  | InlineQuestionInformationViewProps
  | PagedQuestionInformationViewProps;

export interface QuestionInformationLook {
  /** Stands in place of the text. */
  readonly CustomView?: ComponentType<QuestionInformationViewProps>;
  readonly questionInformationTextAlignment?: QuestionInformationTextAlignment;
  readonly showInformationIcon?: boolean;
}

/** By the identifier of the information. */
export interface QuestionInformationCustomisations {
  readonly looks?: ReadonlyMap<string, QuestionInformationLook>;
}

/** What a flow is given that asks one question on each page. */
export interface QuestionFlowViewProps {
  readonly questions: QuestionSet;
  readonly responses: QuestionResponses;
  readonly respond: (response: QuestionResponse) => void;
  readonly removeResponse: (response: QuestionResponse) => void;
  readonly isCompletable: boolean;
  readonly errors: QuestionErrors;
  /** The button stays busy until the questions go, or until `cancel` is called. */
  readonly onComplete: (cancel: () => void) => void;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
  readonly questionInformationCustomisations?: QuestionInformationCustomisations;
}
