import { throwIfUndefined } from '@ql/core/errors';
import type { QuantityQuestionResponseModel } from '@ql/domain/questions';
import { Picker } from '@ql/platform/picker';
import { useEffect, useEffectEvent, useState } from 'react';

import { styled } from '../theme';
import { SelectButton, SelectButtonTextWithArrow, Stack, Text } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { keyboardFor, numberText, TypedField } from './typed-answers';
import { readNumber } from './typed-values';

const UnitsLabel = styled(Text, {}, (_, { form, primitives }) => ({
  ...primitives.font.size.large,
  color: form.inlineFormLabelColor,
}));

/** A number and its unit. Another unit leaves the number as it was typed. */
export function QuantityQuestionResponseView({
  unitConfigs,
  decimalPlaces,
  respond,
  removeResponse,
  response,
  displayMode,
}: AnswerViewProps<QuantityQuestionResponseModel>) {
  const [stored] = useState(() =>
    // A unit that is no longer offered would turn the number into another amount.
    unitConfigs.some(({ unit }) => unit === response?.unit) ? response : undefined,
  );
  const [text, setText] = useState(numberText(stored?.value));
  const [unit, setUnit] = useState(stored?.unit ?? unitConfigs[0]?.unit);
  const config = throwIfUndefined(unitConfigs.find((offered) => offered.unit === unit));
  const isOnlyUnit = unitConfigs.length === 1;
  const unitName = isOnlyUnit ? config.unit.displayName : undefined;
  const { value, message } = readNumber(text, {
    decimalPlaces,
    min: config.minimum,
    max: config.maximum,
    unitName,
  });

  const answer = useEffectEvent(() => {
    if (value !== undefined) respond({ value, unit: config.unit });
    else if (response !== undefined) removeResponse();
  });
  useEffect(() => answer(), [value, unit]);

  return (
    <Stack gap="small">
      <TypedField
        text={text}
        onChangeText={setText}
        message={message}
        unitName={unitName}
        keyboardType={keyboardFor(decimalPlaces)}
        displayMode={displayMode}
      />
      {!isOnlyUnit && (
        <>
          <UnitsLabel>Select units:</UnitsLabel>
          <SelectButton>
            <Picker
              items={unitConfigs.map((offered) => ({
                label: offered.unit.displayName,
                value: offered.unit,
              }))}
              value={config.unit}
              onValueChange={setUnit}
              accessibilityLabel="Select units"
            >
              <SelectButtonTextWithArrow title={config.unit.displayName} />
            </Picker>
          </SelectButton>
        </>
      )}
    </Stack>
  );
}
