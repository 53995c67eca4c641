import type { PlainTextQuestionResponseModel } from '@ql/domain/questions';
import { useState } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { Text, TextField } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { useQuestionName } from './question-name';
import type { PlainTextLook } from './response-looks';

const heights = { Inline: 155, Paged: 190 };

export const MaxCharsContainer = styled(View, { width: '100%' }, (_, { primitives }) => ({
  marginTop: primitives.spacing.small,
}));

export const MaxCharsText = styled(Text, { textAlign: 'right' }, (_, { primitives }) => ({
  ...primitives.font.size.smaller,
}));

interface TextAnswerProps extends AnswerViewProps<PlainTextQuestionResponseModel, PlainTextLook> {
  readonly autoFocus?: boolean;
}

/** The text is the field's own: the answer has lost its outer blanks. */
export function PlainTextQuestionResponseView({
  respond,
  removeResponse,
  response,
  maxLength,
  displayMode,
  look,
  autoFocus,
}: TextAnswerProps) {
  const name = useQuestionName();
  const [text, setText] = useState(response ?? '');
  const isMultiline = !look?.singleLine;

  const change = (typed: string) => {
    setText(typed);
    const answer = typed.trim().slice(0, maxLength);
    if (answer !== '') respond(answer);
    else if (response !== undefined) removeResponse();
  };

  return (
    <View>
      <TextField
        value={text}
        onChangeText={change}
        accessibilityLabel={name}
        placeholder={look?.placeholder || 'Write here...'}
        maxLength={maxLength}
        multiline={isMultiline}
        autoFocus={autoFocus}
        style={isMultiline && { minHeight: heights[displayMode] }}
      />
      {isMultiline && (
        <MaxCharsContainer>
          <MaxCharsText>maximum {maxLength} characters</MaxCharsText>
        </MaxCharsContainer>
      )}
    </View>
  );
}
