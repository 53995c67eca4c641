import { IllegalArgumentError } from '@ql/core/errors';
import type { MultipleChoiceDisplayTypes } from '@ql/domain/questions';

type ColumnLayout = 'single' | 'double';

/** How the answer to one question is shown; the class says to which kind it belongs. */
export class ResponseLook {
  constructor(readonly columnLayout: ColumnLayout = 'single') {}
}

interface Gradient {
  readonly colors: readonly string[];
  readonly stops: readonly number[];
}

export class PointOnScaleLook extends ResponseLook {
  readonly gradient?: Gradient;
  readonly hideValuesInExtentLabels: boolean;
  readonly selectedValueFormatter?: (value: number) => string;
  readonly sliderOrientation: 'vertical' | 'horizontal';

  constructor(look: Partial<PointOnScaleLook>) {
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

export class MultipleChoiceLook extends ResponseLook {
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

export class PlainTextLook extends ResponseLook {
  constructor(
    readonly singleLine = false,
    readonly placeholder?: string,
  ) {
    super();
  }
}

export class NumericLook extends ResponseLook {
  /** The words, with the unit, are used where the answer is shown later. */
  constructor(
    columnLayout?: ColumnLayout,
    readonly valueFormatter?: (value: number) => string,
  ) {
    super(columnLayout);
  }
}

export class BooleanLook extends ResponseLook {
  /** With `answeringFalseRemovesResponse` the question is answered yes, or not at all. */
  constructor(readonly answeringFalseRemovesResponse = false) {
    super();
  }
}

export class SwitchLook extends BooleanLook {
  constructor(
    readonly switchAccessibilityLabel: string,
    readonly isSwitchDisabled = false,
    answeringFalseRemovesResponse?: boolean,
  ) {
    super(answeringFalseRemovesResponse);
  }
}

export class CheckboxLook extends BooleanLook {
  constructor(
    readonly label: string,
    answeringFalseRemovesResponse?: boolean,
  ) {
    super(answeringFalseRemovesResponse);
  }
}
