import type { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { ActivityDate, CardTitle, hasLargeText, Row, Text } from '../widgets';
import {
  QuestionAndQuestionResponsesView,
  type QuestionAndQuestionResponsesViewInputs,
} from './answered-questions';

const Header = styled(View, {}, (_, { layout, questionAndResponse, primitives: { spacing } }) => ({
  gap: spacing.small,
  paddingVertical: spacing.default,
  paddingHorizontal: layout.screenPadding,
  backgroundColor: questionAndResponse.headerBackgroundColor,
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
export function RecordedAnswers({ when, name, icon, ...answers }: RecordedAnswersInputs) {
  const isBelow = hasLargeText();
  const texts = (
    <View>
      <CardTitle role="heading">{name}</CardTitle>
      <When>{formatDate(when, 'dd MMMM, yyyy')}</When>
    </View>
  );
  return (
    <>
      <Header>
        <Row>
          <ActivityDate date={when} displayTime />
          <View style={{ flex: 1 }}>{!isBelow && texts}</View>
          <View accessible>{icon}</View>
        </Row>
        {isBelow && texts}
      </Header>
      <QuestionAndQuestionResponsesView {...answers} />
    </>
  );
}
