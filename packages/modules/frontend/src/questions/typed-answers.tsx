import { IllegalStateError, NotImplementedError } from '@ql/core/errors';
import type {
  DurationQuestionResponseModel,
  NumericQuestionResponseModel,
  QuestionResponsesModel,
  QuestionsDisplayMode,
} from '@ql/domain/questions';
import {
  createContext,
  useContext,
  useEffect,
  useRef,
  useState,
  type ComponentProps,
  type RefObject,
} from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import {
  LiveRegion,
  Text,
  TEXT_FIELD_CONTAINER_HEIGHT,
  TextField,
  type TextInput,
  type TextInputProps,
} from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { useQuestionName } from './question-name';
import { readMinutes, readNumber, type Typed } from './typed-values';

const MessageText = styled(Text, {}, (_, { primitives }) => ({
  ...primitives.font.size.default,
  color: primitives.colors.error,
}));

interface FieldMessageProps {
  readonly message: string | undefined;
  readonly isCentered?: boolean;
}

/** What is wrong with a field. */
export const FieldMessage = ({ message, isCentered = false }: FieldMessageProps) => (
  <LiveRegion text={message}>
    {message && <MessageText style={isCentered && { textAlign: 'center' }}>{message}</MessageText>}
  </LiveRegion>
);

/** Has room for eight digits, in whatever size the patient reads texts. */
export function NumberField(inputs: ComponentProps<typeof TextField>) {
  const { textField, primitives } = useTheme();
  return (
    <View style={{ minHeight: TEXT_FIELD_CONTAINER_HEIGHT }}>
      <Text
        aria-hidden
        style={{
          opacity: 0,
          padding: primitives.spacing.small,
          fontSize: textField.fontSize.fontSize,
        }}
      >
        00000000
      </Text>
      <TextField {...inputs} style={{ position: 'absolute', inset: 0 }} />
    </View>
  );
}

/** What is wrong with each field of a form, in their order on the page. */
export type TypedFields = Map<RefObject<TextInput | null>, string | undefined>;

export const TypedFieldsContext = createContext<TypedFields | undefined>(undefined);

interface TypedFieldProps {
  readonly text: string;
  readonly onChangeText: (text: string) => void;
  readonly message: string | undefined;
  readonly unitName?: string | undefined;
  readonly keyboardType: TextInputProps['keyboardType'];
  readonly displayMode: QuestionsDisplayMode;
}

export function TypedField({
  text,
  onChangeText,
  message,
  unitName,
  keyboardType,
  displayMode,
}: TypedFieldProps) {
  const theme = useTheme();
  const { spacing, colors, font } = theme.primitives;
  const name = useQuestionName();
  const isPaged = displayMode === 'Paged';
  const hasError = message !== undefined;
  const field = useRef<TextInput>(null);
  const fields = useContext(TypedFieldsContext);
  useEffect(() => void fields?.set(field, message && `${name}\n${message}`));
  return (
    <View style={{ gap: isPaged ? spacing.default : spacing.small }}>
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          alignItems: 'center',
          justifyContent: isPaged ? 'center' : 'flex-start',
          gap: spacing.default,
        }}
      >
        <NumberField
          ref={field}
          value={text}
          onChangeText={onChangeText}
          keyboardType={keyboardType}
          accessibilityLabel={name}
          hasError={hasError}
        />
        {unitName && (
          <Text
            style={[
              font.size.default,
              { color: hasError ? colors.error : theme.text.defaultColor },
            ]}
          >
            {unitName}
          </Text>
        )}
      </View>
      <View style={isPaged && { minHeight: 50 }}>
        <FieldMessage message={message} isCentered={isPaged} />
      </View>
    </View>
  );
}

interface TypedAnswerProps<Value>
  extends
    Pick<QuestionResponsesModel<Value>, 'respond' | 'removeResponse' | 'response'>,
    Pick<TypedFieldProps, 'unitName' | 'keyboardType' | 'displayMode'> {
  readonly firstText: string;
  readonly read: (text: string) => Typed<Value>;
}

/** The text is the field's own: the answer would eat its blanks and move the cursor. */
function TypedAnswer<Value>({
  firstText,
  read,
  respond,
  removeResponse,
  response,
  ...field
}: TypedAnswerProps<Value>) {
  const [text, setText] = useState(firstText);
  return (
    <TypedField
      {...field}
      text={text}
      message={read(text).message}
      onChangeText={(typed) => {
        setText(typed);
        const { value } = read(typed);
        if (value !== undefined) respond(value);
        else if (response !== undefined) removeResponse();
      }}
    />
  );
}

export const numberText = (value: number | undefined) => (value === undefined ? '' : String(value));

export const keyboardFor = (decimalPlaces: number) =>
  decimalPlaces === 0 ? 'number-pad' : 'decimal-pad';

export function NumericQuestionResponseView(inputs: AnswerViewProps<NumericQuestionResponseModel>) {
  const { response, decimalPlaces, displayMode, look } = inputs;
  if (displayMode === 'Paged' && look?.columnLayout === 'double') {
    throw new IllegalStateError(
      "columnLayout value 'double' only support by NumericQuestionResponseFrontendConfig in inline mode",
    );
  }
  return (
    <TypedAnswer
      {...inputs}
      firstText={numberText(response)}
      read={(text) => readNumber(text, inputs)}
      keyboardType={keyboardFor(decimalPlaces)}
    />
  );
}

export function DurationQuestionResponseView(
  inputs: AnswerViewProps<DurationQuestionResponseModel>,
) {
  if (inputs.displayMode === 'Inline') {
    throw new NotImplementedError(
      'DurationQuestionResponseView does not support Inline display mode yet.',
    );
  }
  return (
    <TypedAnswer
      {...inputs}
      firstText={numberText(inputs.response?.toMinutes())}
      read={(text) => readMinutes(text, inputs)}
      unitName="minutes"
      keyboardType="number-pad"
    />
  );
}
