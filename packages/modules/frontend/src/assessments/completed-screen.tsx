import {
  assessmentTypeFromCompletedAssessment,
  shouldDisplayAssessmentRelatedArticle,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { isArticle, locationToURL, type Article } from '@ql/domain/content';
import { assessmentsSelector, completedAssessmentSelector } from '@ql/state/assessments';
import { libraryMapOfLocatablesSelector } from '@ql/state/content';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ContentSummaryItem } from '../content';
import { styled } from '../theme';
import { Bold, ScrollViewWithFade, Text, useRecord } from '../widgets';
import { AssessmentScoreView } from './score-view';

const Band = styled(View, {}, (_, { assessment, primitives: { spacing } }) => ({
  paddingHorizontal: spacing.large,
  paddingBottom: spacing.large,
  backgroundColor: assessment.questionBackgroundColor,
}));

const HeadingBox = styled(View, { minHeight: 70, justifyContent: 'center' }, (_, theme) => ({
  paddingVertical: theme.primitives.spacing.small,
}));

const Heading = styled(
  Text,
  { textAlign: 'center' },
  (_, { assessment, primitives: { font } }) => ({
    ...font.size.larger,
    ...font.weight.bold,
    color: assessment.color,
  }),
);

const Message = styled(Text, { textAlign: 'center' }, (_, { assessment, primitives }) => ({
  ...primitives.font.size.large,
  color: assessment.color,
}));

const ArticlesHeading = styled(Text, {}, (_, { layout, primitives }) => ({
  ...primitives.font.size.large,
  marginHorizontal: layout.screenPadding,
  marginBottom: primitives.spacing.small,
}));

/** Those that the phone has, out of what the authors recommend for this result. */
function useRelatedArticles(assessment: CompletedAssessment): readonly Article[] {
  const { key } = assessmentTypeFromCompletedAssessment(assessment);
  const related = useSelector(assessmentsSelector).articles.get(key) ?? [];
  const library = useSelector(libraryMapOfLocatablesSelector);
  return related
    .filter(({ score }) => shouldDisplayAssessmentRelatedArticle(score, assessment.score))
    .flatMap(({ location }) => {
      const item = library.get(locationToURL(location));
      return item && isArticle(item) ? item : [];
    });
}

function RelatedArticles({ assessment }: { readonly assessment: CompletedAssessment }) {
  const articles = useRelatedArticles(assessment);
  if (articles.length === 0) return null;
  return (
    <>
      <ArticlesHeading role="heading">
        {articles.length === 1
          ? 'You may find this article helpful:'
          : 'You may find these articles helpful:'}
      </ArticlesHeading>
      {articles.map(({ location, fullTitle }) => (
        <ContentSummaryItem
          key={locationToURL(location)}
          location={location}
          fallbackTitle={fullTitle}
          displayPackageNameIfNecessary
          bookmarkContext="assessments-recommended-articles"
        />
      ))}
    </>
  );
}

/** Thanks the patient for the questionnaire that was finished last, and shows its score. */
export function AssessmentCompletedScreen() {
  const { lastCompletedId = '', next } = useSelector(assessmentsSelector);
  const assessment = useRecord(
    (state) => completedAssessmentSelector(state, lastCompletedId),
    `No assessment found for id ${lastCompletedId}`,
  );
  if (!assessment) return null;
  const { key, name } = assessmentTypeFromCompletedAssessment(assessment);
  return (
    <ScrollViewWithFade>
      <Band>
        <HeadingBox>
          <Heading role="heading" maxFontSizeMultiplier={1.4}>
            Questionnaire complete
          </Heading>
        </HeadingBox>
        <Message>
          Thank you, your <Bold>{name}</Bold> will be shared with your clinic.
        </Message>
      </Band>
      <AssessmentScoreView assessment={assessment} next={next.get(key)} />
      <RelatedArticles assessment={assessment} />
    </ScrollViewWithFade>
  );
}
