import type { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { ActivityDate, CardTitle, Text } from '../widgets';
import {
  QuestionAndQuestionResponsesView,
  type QuestionAndQuestionResponsesViewInputs,
} from './answered-questions';

const Header = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { layout, questionAndResponse, primitives: { spacing } }) => ({
    gap: spacing.default,
    paddingVertical: spacing.default,
    paddingHorizontal: layout.screenPadding,
    backgroundColor: questionAndResponse.headerBackgroundColor,
  }),
);

const When = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

interface RecordedAnswersInputs extends QuestionAndQuestionResponsesViewInputs {
  readonly when: LocalDateTime | ZonedDateTime;
  readonly name: string;
  readonly icon: ReactNode;
}

/** One record: when it was, how it went, and below that all that was answered. */
export const RecordedAnswers = ({ when, name, icon, ...answers }: RecordedAnswersInputs) => (
  <>
    <Header>
      <ActivityDate date={when} displayTime />
      <View style={{ flex: 1 }}>
        <CardTitle role="heading">{name}</CardTitle>
        <When>{formatDate(when, 'dd MMMM, yyyy')}</When>
      </View>
      <View accessible>{icon}</View>
    </Header>
    <QuestionAndQuestionResponsesView {...answers} />
  </>
);
