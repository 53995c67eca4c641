import { IllegalStateError } from '@ql/core/errors';
import { isQuestion, type QuestionErrors, type QuestionSetItem } from '@ql/domain/questions';
import { View } from 'react-native';

import { styled } from '../theme';
import {
  ConfirmButton,
  ScrollViewWithFade,
  Text,
  useIsCurrentPage,
  VerticallyCenteredActivityIndicator,
  WhiteNavButton,
} from '../widgets';
import { PageLayout, QuestionTextPaged, ReadFirst } from './page-layout';

interface ConfirmationPageProps {
  readonly items: readonly QuestionSetItem[];
  readonly isCompletable: boolean;
  readonly errors: QuestionErrors;
  readonly showPage: (index: number) => void;
}

const ErrorText = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.large,
  color: primitives.colors.error,
}));

const ErrorEntry = styled(View, {}, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
  marginBottom: spacing.large,
}));

/** One entry for each message, in the order of the questions. */
function ErrorList({ items, errors, showPage }: Omit<ConfirmationPageProps, 'isCompletable'>) {
  const questions = items.filter(isQuestion);
  return items
    .filter(({ identifier }) => errors.has(identifier))
    .map((item, place) => {
      const { identifier } = item;
      if (!isQuestion(item)) {
        throw new IllegalStateError(
          `Error button should only be displayed for questions, id ${identifier} was not a question`,
        );
      }
      const Button = place === 0 ? ConfirmButton : WhiteNavButton;
      return (
        <ErrorEntry key={identifier}>
          <ErrorText>{errors.get(identifier)}</ErrorText>
          <Button
            title={`Go to question ${questions.indexOf(item) + 1}`}
            onPress={() => showPage(items.indexOf(item))}
          />
        </ErrorEntry>
      );
    });
}

const Ready = styled(View, {}, (_, { primitives: { spacing } }) => ({
  gap: spacing.default,
  padding: spacing.large,
}));

/** Judges the answers only while the patient is there. */
export function ConfirmationPage({ isCompletable, ...list }: ConfirmationPageProps) {
  if (!useIsCurrentPage()) {
    return <VerticallyCenteredActivityIndicator />;
  }
  if (isCompletable) {
    return (
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}>
        <ReadFirst>
          <Ready>
            <QuestionTextPaged>{'<b>Almost there...</b>'}</QuestionTextPaged>
            <QuestionTextPaged>
              If you are happy with your answers please press the complete button below.
            </QuestionTextPaged>
          </Ready>
        </ReadFirst>
      </ScrollViewWithFade>
    );
  }
  return (
    <PageLayout
      heading={
        <>
          <QuestionTextPaged>Questionnaire is not yet complete.</QuestionTextPaged>
          <QuestionTextPaged>Please review the following questions:</QuestionTextPaged>
        </>
      }
    >
      <ErrorList {...list} />
    </PageLayout>
  );
}
