import type { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { ActivityDate, Text } from '../widgets';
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

const Name = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
}));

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
        <Name role="heading">{name}</Name>
        <When>{formatDate(when, 'dd MMMM, yyyy')}</When>
      </View>
      {icon}
    </Header>
    <QuestionAndQuestionResponsesView {...answers} />
  </>
);
