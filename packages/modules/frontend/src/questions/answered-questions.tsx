import {
  onlyQuestions,
  type AnyQuestion,
  type QuestionResponseCustomisations,
  type QuestionResponses,
  type QuestionSet,
} from '@ql/domain/questions';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { styled, useTheme } from '../theme';
import { Bold, FlatListWithFade, Text, ThemedStyledText } from '../widgets';
import { GivenAnswer } from './given-answer';
import { PageIndicator } from './page-indicator';

const Frame = styled(View, {}, (_, { layout, primitives }) => ({
  gap: primitives.spacing.default,
  paddingVertical: primitives.spacing.default,
  paddingHorizontal: layout.screenPadding,
  backgroundColor: primitives.colors.white,
}));

const Separator = styled(
  View,
  { height: StyleSheet.hairlineWidth, opacity: 0.5 },
  (_, { text }) => ({ backgroundColor: text.defaultColor }),
);

const Asked = styled(View, { flexDirection: 'row' }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
}));

const Answered = styled(View, {}, (_, { layout, primitives }) => ({
  paddingVertical: primitives.spacing.default,
  paddingHorizontal: layout.screenPadding,
  borderRadius: primitives.corners.large,
  backgroundColor: primitives.colors.grey.lightest,
}));

function QuestionText({ question: { text, sectionTitle } }: { readonly question: AnyQuestion }) {
  const theme = useTheme();
  return (
    <Text style={[theme.primitives.font.size.large, { flex: 1, color: theme.text.defaultColor }]}>
      {sectionTitle !== undefined && <Bold>{`${sectionTitle}: `}</Bold>}
      <ThemedStyledText>{text}</ThemedStyledText>
    </Text>
  );
}

export interface QuestionAndQuestionResponsesViewInputs {
  readonly questions: QuestionSet;
  readonly responses: QuestionResponses;
  readonly responseLooks?: QuestionResponseCustomisations['looks'];
}

/** Every question of a set with what was answered. */
export function QuestionAndQuestionResponsesView({
  questions,
  responses,
  responseLooks: looks,
}: QuestionAndQuestionResponsesViewInputs) {
  const asked = useMemo(() => onlyQuestions(questions), [questions]);
  return (
    <FlatListWithFade
      data={asked}
      extraData={responses}
      keyExtractor={({ identifier }) => identifier}
      ItemSeparatorComponent={Separator}
      renderItem={({ item: question, index }) => (
        <Frame>
          <Asked>
            <PageIndicator page={index + 1} total={asked.length} />
            <QuestionText question={question} />
          </Asked>
          <Answered>
            <GivenAnswer
              question={question}
              responses={responses}
              look={looks?.get(question.identifier)}
            />
          </Answered>
        </Frame>
      )}
    />
  );
}
