import type {
  AnyQuestion,
  CustomQuestionResponseView,
  Question,
  QuestionResponse,
} from '@ql/domain/questions';
import { memo, useState } from 'react';

import { styled } from '../theme';
import { createQuestionResponseModel, DelegatingQuestionResponseView } from './answer-kinds';
import { PageLayout, QuestionTextPaged } from './page-layout';
import { QuestionName, withoutMarkup } from './question-name';
import type { QuestionResponseFrontendConfig } from './response-configs';

interface QuestionViewPagedProps {
  readonly question: AnyQuestion;
  readonly response: QuestionResponse | undefined;
  readonly respond: (response: QuestionResponse) => void;
  readonly removeResponse: (response: QuestionResponse) => void;
  readonly setCanSwipeBetweenQuestions: (enabled: boolean) => void;
  readonly CustomQuestionResponseView?: CustomQuestionResponseView | undefined;
  readonly questionResponseFrontendConfig?: QuestionResponseFrontendConfig | undefined;
}

const SectionTitle = styled(QuestionTextPaged, {}, (_, { primitives: { font, spacing } }) => ({
  ...font.size.larger,
  ...font.weight.bold,
  marginBottom: spacing.smaller,
}));

const HelpText = styled(QuestionTextPaged, {}, (_, { primitives: { font, spacing } }) => ({
  ...font.size.default,
  marginBottom: spacing.default,
}));

/** Drawn again only for its own answer. */
export const QuestionViewPaged = memo(function QuestionViewPaged({
  question,
  response,
  respond,
  removeResponse,
  setCanSwipeBetweenQuestions,
  CustomQuestionResponseView,
  questionResponseFrontendConfig,
}: QuestionViewPagedProps) {
  const [canScroll, setCanScroll] = useState(true);
  const asked: Question = question;
  const model = createQuestionResponseModel(
    question,
    (value) => respond(asked.respond(value)),
    removeResponse,
    response,
  );
  return (
    <QuestionName value={withoutMarkup(question.text)}>
      <PageLayout
        scrollEnabled={canScroll}
        heading={
          <>
            {question.sectionTitle && <SectionTitle>{question.sectionTitle}</SectionTitle>}
            <QuestionTextPaged>{question.text}</QuestionTextPaged>
          </>
        }
      >
        {question.helpText && <HelpText>{question.helpText}</HelpText>}
        <DelegatingQuestionResponseView
          question={question}
          responseModel={model}
          displayMode="Paged"
          setScrollingEnabled={(enabled) => {
            setCanScroll(enabled);
            setCanSwipeBetweenQuestions(enabled);
          }}
          CustomQuestionResponseView={CustomQuestionResponseView}
          questionResponseFrontendConfig={questionResponseFrontendConfig}
        />
      </PageLayout>
    </QuestionName>
  );
});
