import {
  isQuestion,
  type QuestionErrors,
  type QuestionFlowViewProps,
  type QuestionResponse,
  type QuestionResponses,
  type QuestionResponsesValidator,
  type QuestionViewCustomisations,
} from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs';
import { useState, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { useDraft } from '../navigation';
import { useTheme } from '../theme';
import { AdjacentButtonContainer, ConfirmButton, LeftSide, RightSide } from '../widgets';
import { QuestionInformationView } from './information';
import { QuestionViewInline } from './inline-question';
import { useOwnResponses } from './own-responses';
import { questionsAndInformationAsMemoizedArray } from './question-items';
import { FieldMessage, TypedFieldsContext, type TypedFields } from './typed-answers';

interface InlineQuestionsViewProps extends Pick<
  QuestionFlowViewProps,
  'questions' | 'responses' | 'respond' | 'removeResponse' | 'questionResponseCustomisations'
> {
  readonly questionViewCustomisations?: QuestionViewCustomisations;
  /** The page around the questions must rest while a finger moves a slider. */
  readonly setCanScrollParentContainer?: (enabled: boolean) => void;
}

/** All questions of a set, one below the other. */
function InlineQuestionsView({
  questions,
  responses,
  respond,
  removeResponse,
  questionResponseCustomisations: answers,
  questionViewCustomisations: views,
  setCanScrollParentContainer,
}: InlineQuestionsViewProps) {
  const { primitives } = useTheme();
  return (
    <View
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        flexGrow: 1,
        paddingTop: primitives.spacing.default,
      }}
    >
      {questionsAndInformationAsMemoizedArray(questions).map((item) => {
        const { identifier } = item;
        if (!isQuestion(item)) {
          return (
            <QuestionInformationView key={identifier} displayMode="Inline" information={item} />
          );
        }
        return (
          <QuestionViewInline
            key={identifier}
            question={item}
            response={responses.get(identifier)}
            respond={respond}
            removeResponse={removeResponse}
            CustomQuestionResponseView={answers?.customViews?.get(identifier)}
            responseLook={answers?.looks?.get(identifier)}
            questionLook={views?.looks?.get(identifier)}
            setCanScrollParentContainer={setCanScrollParentContainer}
          />
        );
      })}
    </View>
  );
}

interface CompletionProps {
  readonly completeButtonLabel: string;
  /** Stands to the left of the button that completes. */
  readonly ExtraButton?: ReactNode;
  /** Why the latest attempt to complete it has failed. */
  readonly problem?: string | undefined;
}

interface CompletableInlineQuestionsViewProps extends InlineQuestionsViewProps, CompletionProps {
  readonly isCompletable: boolean;
  readonly errors: QuestionErrors;
  /** The button stays busy until the form goes, or until `cancel` is called. */
  readonly onComplete: (cancel: () => void) => void;
}

const incompleteMessage = (errors: QuestionErrors) =>
  errors.size === 0 ? 'Could not submit entry.' : `${[...errors.values()].join('.\n')}.`;

function CompletableInlineQuestionsView({
  completeButtonLabel,
  ExtraButton,
  problem,
  isCompletable,
  errors,
  onComplete,
  ...form
}: CompletableInlineQuestionsViewProps) {
  const { layout, primitives } = useTheme();
  const [isBusy, setBusy] = useState(false);
  const [fields] = useState<TypedFields>(() => new Map());

  const complete = async () => {
    const [field, message] =
      Array.from(fields).find(([{ current }, found]) => current && found) ?? [];
    if (field) {
      // A field that has the focus already would not come into view.
      Keyboard.dismiss();
      await alert('Incomplete', message);
      field.current?.focus();
      return;
    }
    if (!isCompletable) {
      void alert('Incomplete', incompleteMessage(errors));
      return;
    }
    setBusy(true);
    onComplete(() => setBusy(false));
  };

  const button = (
    <ConfirmButton
      title={completeButtonLabel}
      isProcessing={isBusy}
      onPress={() => void complete()}
      fullwidth={ExtraButton !== undefined}
    />
  );
  return (
    <>
      <TypedFieldsContext value={fields}>
        <InlineQuestionsView {...form} />
      </TypedFieldsContext>
      <View
        style={{
          gap: problem ? primitives.spacing.small : 0,
          paddingHorizontal: layout.screenPadding,
        }}
      >
        <FieldMessage isCentered message={problem} />
        {ExtraButton === undefined ? (
          button
        ) : (
          <AdjacentButtonContainer>
            <LeftSide>{ExtraButton}</LeftSide>
            <RightSide>{button}</RightSide>
          </AdjacentButtonContainer>
        )}
      </View>
    </>
  );
}

interface DefaultFormProps
  extends
    Omit<InlineQuestionsViewProps, 'responses' | 'respond' | 'removeResponse'>,
    CompletionProps {
  readonly questionResponsesValidator: QuestionResponsesValidator;
  /** Looked at only once. */
  readonly initialResponses?: readonly QuestionResponse[];
  readonly onComplete: (responses: QuestionResponses, cancel: () => void) => void;
  /** Whether the screen asks by itself before it closes. */
  readonly isGuarded?: boolean;
}

/** A form that keeps the answers until they are complete. */
export function DefaultCompletableInlineQuestionsView({
  questionResponsesValidator: validator,
  initialResponses,
  onComplete,
  isGuarded = false,
  ...form
}: DefaultFormProps) {
  const own = useOwnResponses(initialResponses);
  useDraft(!isGuarded && own.responses);
  return (
    <CompletableInlineQuestionsView
      {...form}
      {...own}
      isCompletable={validator.isValid(own.responses)}
      errors={validator.getErrors(own.responses)}
      onComplete={(cancel) => onComplete(own.responses, cancel)}
    />
  );
}
