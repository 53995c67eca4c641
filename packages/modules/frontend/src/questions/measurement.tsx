import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { MeasurementOnDateQuestionResponseModel } from '@ql/domain/questions';
import { useState } from 'react';
import { Modal, View } from 'react-native';

import { styled, useTheme } from '../theme';
import {
  AboveKeyboard,
  AdjacentButtonContainer,
  ConfirmButton,
  LeftSide,
  ModalSafeAreaSpacer,
  RightSide,
  ScrollView,
  Text,
  WhiteNavButton,
} from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { ThemedCheckbox } from './checkbox';
import { longDate } from './date-labels';
import { NO_DATE } from './dates';
import { MomentSelect } from './moment-select';
import { QuestionName } from './question-name';
import { FieldMessage, NumberField, numberText } from './typed-answers';
import { readAmount } from './typed-values';

interface MeasurementFormProps extends Pick<
  MeasurementOnDateQuestionResponseModel,
  'response' | 'respond' | 'minimum' | 'maximum' | 'unitName'
> {
  readonly title: string;
  readonly isOpen: boolean;
  readonly onClose: () => void;
}

const Label = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

/** Shows again what was typed before, also when it was not confirmed. */
function MeasurementForm({
  title,
  isOpen,
  onClose,
  response,
  respond,
  unitName,
  ...limits
}: MeasurementFormProps) {
  const { navigationTheme, layout, primitives } = useTheme();
  const [amount, setAmount] = useState(numberText(response?.measurement));
  const [date, setDate] = useState(response?.whenMeasured);
  const [isChecked, setChecked] = useState({ amount: false, date: false });
  const { value, messages } = readAmount(amount, limits);
  const amountMessage = isChecked.amount && messages.length > 0 ? messages.join('\n') : undefined;
  const dateMessage = isChecked.date && !date ? 'Please provide a valid date' : undefined;

  const confirm = () => {
    setChecked({ amount: true, date: true });
    if (messages.length > 0 || !date) return;
    respond({ whenMeasured: date, measurement: value });
    onClose();
  };

  return (
    <Modal visible={isOpen} animationType="slide" onRequestClose={onClose}>
      <AboveKeyboard style={{ backgroundColor: navigationTheme.colors.background }}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{
            flexGrow: 1,
            justifyContent: 'center',
            padding: layout.screenPadding,
            gap: primitives.spacing.default,
          }}
        >
          <Label role="heading">{title}</Label>
          <Label>When measured</Label>
          <QuestionName value="When measured">
            <MomentSelect
              mode="date"
              title={date ? longDate(date) : NO_DATE}
              date={date?.atStartOfDay()}
              limits={() => [undefined, LocalDate.now(boundClock()).atStartOfDay()]}
              onSelect={(moment) => setDate(moment.toLocalDate())}
              hasError={dateMessage !== undefined}
              style={{ marginBottom: 0 }}
            />
          </QuestionName>
          <FieldMessage message={dateMessage} isCentered />
          <Label>Amount</Label>
          <View style={{ flexDirection: 'row', alignItems: 'center' }}>
            <View style={{ flex: 1 }} />
            <NumberField
              value={amount}
              onChangeText={(text) => {
                setAmount(text.trim());
                setChecked({ ...isChecked, amount: true });
              }}
              accessibilityLabel="Amount"
              keyboardType="numeric"
              hasError={amountMessage !== undefined}
            />
            <Text
              style={[
                primitives.font.size.default,
                { flex: 1, paddingLeft: primitives.spacing.small },
              ]}
            >
              {unitName}
            </Text>
          </View>
          <FieldMessage message={amountMessage} isCentered />
          <AdjacentButtonContainer>
            <LeftSide>
              <WhiteNavButton title="Cancel" onPress={onClose} fullwidth />
            </LeftSide>
            <RightSide>
              <ConfirmButton title="Confirm" onPress={confirm} fullwidth />
            </RightSide>
          </AdjacentButtonContainer>
          <ModalSafeAreaSpacer />
        </ScrollView>
      </AboveKeyboard>
    </Modal>
  );
}

export function MeasurementOnDateQuestionResponseView({
  checkboxLabel,
  removeResponse,
  displayMode,
  ...form
}: AnswerViewProps<MeasurementOnDateQuestionResponseModel>) {
  if (displayMode === 'Inline') {
    throw new IllegalStateError(
      'Inline display mode not yet implemented for MeasurementOnDateQuestionResponseScene',
    );
  }
  const { primitives } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const { response, unitName = '' } = form;
  return (
    <View
      style={{
        minHeight: 300,
        alignItems: 'center',
        justifyContent: 'center',
        gap: primitives.spacing.large,
      }}
    >
      <MeasurementForm
        {...form}
        title={checkboxLabel}
        isOpen={isOpen}
        onClose={() => setOpen(false)}
      />
      <ThemedCheckbox
        title={checkboxLabel}
        checked={response !== undefined}
        onPress={() => (response ? removeResponse() : setOpen(true))}
        accessibilityHint={response ? 'Remove response' : 'Show modal'}
      />
      {response && (
        <WhiteNavButton
          title={`${numberText(response.measurement)}${unitName} measured on ${longDate(response.whenMeasured)}`}
          onPress={() => setOpen(true)}
          fullwidth
        />
      )}
    </View>
  );
}
