import { IllegalStateError, NotImplementedError } from '@ql/core/errors';
import { Choice, type PlainTextQuestionResponseModel } from '@ql/domain/questions';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { defaultLayoutAnimation } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { MultipleChoiceQuestionResponseView } from './choices';
import { MultipleChoiceLook, PlainTextLook } from './response-looks';
import { PlainTextQuestionResponseView } from './texts';

interface WithOptions extends AnswerViewProps<PlainTextQuestionResponseModel> {
  readonly options: readonly string[];
}

const isFreeText = ({ options, response }: WithOptions) =>
  response !== undefined && !options.includes(response);

function choicesOf(options: readonly string[], otherLabel: string) {
  if (options.includes(otherLabel)) {
    throw new IllegalStateError(
      `Options cannot contain ${otherLabel} because ${otherLabel} is automatically added as a choice.`,
    );
  }
  return [...options, otherLabel].map((text) => new Choice(text, text));
}

const FieldBox = styled(View, {}, (_, { primitives }) => ({
  marginVertical: primitives.spacing.default,
}));

const otherLook = new PlainTextLook(true, 'Please specify...');

function OtherField(inputs: WithOptions & { readonly autoFocus?: boolean }) {
  return (
    <FieldBox>
      <PlainTextQuestionResponseView {...inputs} displayMode="Inline" look={otherLook} />
    </FieldBox>
  );
}

const OTHER = 'Other';

/** A list of texts to choose from, and "Other" to write one. */
export function ChoicesWithOtherView(inputs: WithOptions) {
  const { options, respond, removeResponse, response } = inputs;
  const [other, setOther] = useState({ isShown: isFreeText(inputs), isNew: false });
  const choices = choicesOf(options, OTHER);

  const showOther = (isShown: boolean) => {
    if (response !== undefined) removeResponse();
    defaultLayoutAnimation();
    setOther({ isShown, isNew: isShown });
  };

  return (
    <View>
      <MultipleChoiceQuestionResponseView
        displayMode="Inline"
        choices={other.isShown ? choices.slice(-1) : choices}
        selectMany={false}
        response={other.isShown ? OTHER : response}
        respond={(chosen) => (chosen === OTHER ? showOther(true) : respond(String(chosen)))}
        removeResponse={() => showOther(false)}
      />
      {other.isShown && <OtherField {...inputs} autoFocus={other.isNew} />}
    </View>
  );
}

interface SelectWithOtherProps extends WithOptions {
  readonly otherLabel: string;
  /** Given as the answer when there is none at the start. */
  readonly initialResponse: string | undefined;
}

const dropDown = new MultipleChoiceLook('DropDown', undefined, undefined, false);

/** A drop-down of texts, the last of which opens a field to write another one. */
export function PlainTextQuestionAsSelectWithOtherView(inputs: SelectWithOtherProps) {
  const { options, otherLabel, initialResponse, respond, removeResponse, response } = inputs;
  if (initialResponse === undefined) {
    throw new NotImplementedError('undefined initialResponse is not currently supported.');
  }
  if (inputs.displayMode !== 'Inline') {
    throw new IllegalStateError(
      'PlainTextQuestionAsSelectWithOtherView only supports inline display mode.',
    );
  }
  const [isOther, setOther] = useState(isFreeText(inputs));

  const preset = useEffectEvent(() => {
    if (response === undefined) respond(initialResponse);
  });
  useEffect(() => preset(), []);

  const choose = (chosen: unknown) => {
    if (chosen !== otherLabel) respond(String(chosen));
    else if (!isOther && response !== undefined) removeResponse();
    setOther(chosen === otherLabel);
  };

  return (
    <View>
      <MultipleChoiceQuestionResponseView
        displayMode="Inline"
        look={dropDown}
        choices={choicesOf(options, otherLabel)}
        selectMany={false}
        response={isOther ? otherLabel : (response ?? initialResponse)}
        respond={choose}
        removeResponse={removeResponse}
      />
      {isOther && <OtherField {...inputs} />}
    </View>
  );
}
