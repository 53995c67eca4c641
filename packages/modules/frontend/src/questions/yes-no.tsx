import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type { BooleanQuestionResponseModel } from '@ql/domain/questions';

import { SwitchRow } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { ThemedCheckbox } from './checkbox';
import { CheckboxLook, SwitchLook, type BooleanLook } from './response-looks';

export function BooleanQuestionResponseView({
  respond,
  removeResponse,
  response = false,
  displayMode,
  look,
}: AnswerViewProps<BooleanQuestionResponseModel, BooleanLook>) {
  if (!look) {
    throw new IllegalStateError(
      "questionResponseConfig is mandatory for BooleanQuestion - is it time to add a default renderer that doesn't need a config?",
    );
  }
  if (displayMode === 'Paged') {
    throw new IllegalArgumentError('Paged Boolean Question not yet implemented');
  }
  const toggle = () =>
    response && look.answeringFalseRemovesResponse ? removeResponse() : respond(!response);

  if (look instanceof CheckboxLook) {
    return (
      <ThemedCheckbox
        layoutStyle="MultipleChoiceStyle"
        title={look.label}
        checked={response}
        onPress={toggle}
      />
    );
  }
  if (look instanceof SwitchLook) {
    return (
      <SwitchRow
        accessibilityLabel={look.switchAccessibilityLabel}
        value={response}
        onValueChange={toggle}
        disabled={look.isSwitchDisabled}
        style={{ alignSelf: 'flex-end' }}
      />
    );
  }
  return null;
}
