import { memo, useState } from 'react';

import { styled } from '../theme';
import { QuestionAnswer, type QuestionAnswerProps } from './answer';
import { PageLayout, QuestionTextPaged } from './page-layout';

interface QuestionViewPagedProps extends Omit<
  QuestionAnswerProps,
  'displayMode' | 'setScrollingEnabled'
> {
  readonly setCanSwipeBetweenQuestions: (enabled: boolean) => void;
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
  setCanSwipeBetweenQuestions,
  ...answer
}: QuestionViewPagedProps) {
  const { text, helpText, sectionTitle } = answer.question;
  const [canScroll, setCanScroll] = useState(true);
  return (
    <PageLayout
      scrollEnabled={canScroll}
      heading={
        <>
          {sectionTitle && <SectionTitle>{sectionTitle}</SectionTitle>}
          <QuestionTextPaged>{text}</QuestionTextPaged>
        </>
      }
    >
      {helpText && <HelpText>{helpText}</HelpText>}
      <QuestionAnswer
        {...answer}
        displayMode="Paged"
        setScrollingEnabled={(vertical, horizontal) => {
          setCanScroll(vertical);
          setCanSwipeBetweenQuestions(horizontal);
        }}
      />
    </PageLayout>
  );
});
