import { IllegalArgumentError } from '@ql/core/errors';
import type { MultipleChoiceDisplayTypes } from '@ql/domain/questions';

type ColumnLayout = 'single' | 'double';

/** How the answer to one question is shown; the class says to which kind it belongs. */
export class QuestionResponseFrontendConfig {
  constructor(readonly columnLayout: ColumnLayout = 'single') {}
}

interface Gradient {
  readonly colors: readonly string[];
  readonly stops: readonly number[];
}

interface ScaleLook {
  readonly gradient?: Gradient;
  readonly hideValuesInExtentLabels?: boolean;
  readonly selectedValueFormatter?: (value: number) => string;
  readonly sliderOrientation?: 'vertical' | 'horizontal';
}

export class PointOnScaleQuestionResponseFrontendConfig extends QuestionResponseFrontendConfig {
  readonly gradient?: Gradient;
  readonly hideValuesInExtentLabels: boolean;
  readonly selectedValueFormatter?: (value: number) => string;
  readonly sliderOrientation: 'vertical' | 'horizontal';

  constructor(look: ScaleLook) {
    super();
    this.gradient = look.gradient;
    this.hideValuesInExtentLabels = look.hideValuesInExtentLabels ?? false;
    this.selectedValueFormatter = look.selectedValueFormatter;
    this.sliderOrientation = look.sliderOrientation ?? 'vertical';
  }
}

function onlyInDropDown(setting: string, isGiven: boolean, displayAsType: string) {
  if (!isGiven || displayAsType === 'DropDown') return;
  throw new IllegalArgumentError(`${setting} should only be set when the display type is DropDown`);
}

export class MultipleChoiceQuestionResponseFrontendConfig extends QuestionResponseFrontendConfig {
  constructor(
    readonly displayAsType: MultipleChoiceDisplayTypes = 'SingleColumnDisplayAll',
    columnLayout?: ColumnLayout,
    readonly dropDownPlaceholderLabel?: string,
    readonly displayDropDownPlaceholder?: boolean,
  ) {
    super(columnLayout);
    onlyInDropDown('dropDownPlaceholder', dropDownPlaceholderLabel !== undefined, displayAsType);
    onlyInDropDown(
      'displayDropDownPlaceholder',
      displayDropDownPlaceholder !== undefined,
      displayAsType,
    );
  }
}

export class PlainTextQuestionResponseFrontendConfig extends QuestionResponseFrontendConfig {
  constructor(
    readonly singleLine = false,
    readonly placeholder?: string,
  ) {
    super();
  }
}

export class NumericQuestionResponseFrontendConfig extends QuestionResponseFrontendConfig {
  /** The words, with the unit, are used where the answer is shown later. */
  constructor(
    columnLayout?: ColumnLayout,
    readonly valueFormatter?: (value: number) => string,
  ) {
    super(columnLayout);
  }
}

export class BooleanQuestionResponseFrontendConfig extends QuestionResponseFrontendConfig {
  /** With `answeringFalseRemovesResponse` the question is answered yes, or not at all. */
  constructor(readonly answeringFalseRemovesResponse = false) {
    super();
  }
}

export class BooleanQuestionResponseSwitchFrontendConfig extends BooleanQuestionResponseFrontendConfig {
  constructor(
    readonly switchAccessibilityLabel: string,
    readonly isSwitchDisabled = false,
    answeringFalseRemovesResponse?: boolean,
  ) {
    super(answeringFalseRemovesResponse);
  }
}

export class BooleanQuestionResponseCheckboxFrontendConfig extends BooleanQuestionResponseFrontendConfig {
  constructor(
    readonly label: string,
    answeringFalseRemovesResponse?: boolean,
  ) {
    super(answeringFalseRemovesResponse);
  }
}
