import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type { BooleanQuestionResponseModel } from '@ql/domain/questions';
import { Switch, View } from 'react-native';

import { switchColours } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { ThemedCheckbox } from './checkbox';
import {
  BooleanQuestionResponseCheckboxFrontendConfig,
  BooleanQuestionResponseSwitchFrontendConfig,
  type BooleanQuestionResponseFrontendConfig,
} from './response-configs';

export function BooleanQuestionResponseView({
  respond,
  removeResponse,
  response = false,
  displayMode,
  config,
}: AnswerViewProps<BooleanQuestionResponseModel, BooleanQuestionResponseFrontendConfig>) {
  if (!config) {
    throw new IllegalStateError(
      "questionResponseConfig is mandatory for BooleanQuestion - is it time to add a default renderer that doesn't need a config?",
    );
  }
  if (displayMode === 'Paged') {
    throw new IllegalArgumentError('Paged Boolean Question not yet implemented');
  }
  const toggle = () =>
    response && config.answeringFalseRemovesResponse ? removeResponse() : respond(!response);

  if (config instanceof BooleanQuestionResponseCheckboxFrontendConfig) {
    return (
      <ThemedCheckbox
        layoutStyle="MultipleChoiceStyle"
        title={config.label}
        checked={response}
        onPress={toggle}
      />
    );
  }
  if (config instanceof BooleanQuestionResponseSwitchFrontendConfig) {
    return (
      <View style={{ alignItems: 'flex-end' }}>
        <Switch
          {...switchColours}
          accessibilityLabel={config.switchAccessibilityLabel}
          value={response}
          onValueChange={toggle}
          disabled={config.isSwitchDisabled}
        />
      </View>
    );
  }
  return null;
}
