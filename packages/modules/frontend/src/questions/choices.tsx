import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type {
  ChoiceScaleType,
  MultipleChoiceQuestionResponsesModel,
  QuestionsDisplayMode,
} from '@ql/domain/questions';
import { Picker } from '@ql/platform/picker';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { SelectButton, SelectButtonTextWithArrow, useLeavingPage } from '../widgets';
import type { AnswerViewProps } from './answer-view-props';
import { ListOption, PillOption, TiledOption, type ChoiceOptionProps } from './choice-options';
import { useQuestionName } from './question-name';
import type { MultipleChoiceLook } from './response-looks';
import { ScaleGradient } from './scale-gradient';

interface OptionListProps {
  readonly options: readonly ChoiceOptionProps[];
  readonly scale: ChoiceScaleType;
  readonly displayMode: QuestionsDisplayMode;
}

const shadow = {
  backgroundColor: 'white',
  shadowColor: 'black',
  shadowOpacity: 0.2,
  shadowRadius: 4,
  shadowOffset: { width: 0, height: 4 },
  elevation: 5,
};

const ScaleStrip = styled(
  View,
  { position: 'absolute', top: 0, bottom: 0, left: 0, width: 20, overflow: 'hidden' },
  (_, { multipleChoiceQuestion: { borderRadius } }) => ({
    borderTopLeftRadius: borderRadius,
    borderBottomLeftRadius: borderRadius,
  }),
);

function OptionList({ options, scale, displayMode }: OptionListProps) {
  const { useDropshadow, borderRadius, gradientColors, gradientStops } =
    useTheme().multipleChoiceQuestion;
  return (
    <View style={[{ borderRadius }, useDropshadow === displayMode && shadow]}>
      {scale !== 'None' && (
        <ScaleStrip>
          <ScaleGradient
            direction="up"
            colors={scale === 'PositiveToNegative' ? gradientColors : gradientColors.toReversed()}
            stops={gradientStops}
          />
        </ScaleStrip>
      )}
      {options.map((option, place) => (
        <ListOption
          {...option}
          key={place}
          isFirst={place === 0}
          isLast={place === options.length - 1}
          isIndented={scale !== 'None'}
        />
      ))}
    </View>
  );
}

const Tiles = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap' },
  (_, { primitives: { spacing } }) => ({ marginHorizontal: -spacing.small / 2 }),
);

const Pills = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap' },
  (_, { primitives: { spacing } }) => ({
    columnGap: spacing.smaller,
    rowGap: spacing.small,
    marginBottom: spacing.small,
  }),
);

function DropDown({
  choices,
  response,
  respond,
  removeResponse,
  look,
}: AnswerViewProps<MultipleChoiceQuestionResponsesModel, MultipleChoiceLook>) {
  const name = useQuestionName();
  const placeholder = look?.dropDownPlaceholderLabel ?? 'Please select...';
  const hasPlaceholder = look?.displayDropDownPlaceholder ?? true;
  const selected = choices.find(({ value }) => value === response);
  if (!selected && !hasPlaceholder) {
    throw new IllegalStateError(
      'Cannot disable placeholder when dropdown has no default selected value',
    );
  }
  return (
    <SelectButton style={{ marginBottom: 0 }}>
      <Picker
        items={choices}
        value={response}
        placeholder={hasPlaceholder ? placeholder : undefined}
        onValueChange={(value) => {
          if (value !== undefined) respond(value);
          else if (response !== undefined) removeResponse();
        }}
        accessibilityLabel={name}
      >
        <SelectButtonTextWithArrow title={selected?.label ?? placeholder} Icon={selected?.Icon} />
      </Picker>
    </SelectButton>
  );
}

const listOf = (response: unknown): readonly unknown[] => (Array.isArray(response) ? response : []);

export function MultipleChoiceQuestionResponseView(
  inputs: AnswerViewProps<MultipleChoiceQuestionResponsesModel, MultipleChoiceLook>,
) {
  const { respond, removeResponse, response, choices, selectMany } = inputs;
  const scale = inputs.choiceScaleType ?? 'None';
  const name = useQuestionName();
  const displayAsType = inputs.look?.displayAsType ?? 'SingleColumnDisplayAll';
  const chosen = selectMany ? listOf(response) : [response];

  useLeavingPage(() => {
    if (!selectMany || response !== undefined) return;
    console.log(
      'Navigating away from many-choices multiple select question with nothing selected, adding empty response',
    );
    respond([]);
  });

  const press = (value: unknown) => {
    if (!selectMany) return chosen.includes(value) ? removeResponse() : respond(value);
    const values = choices
      .map((choice) => choice.value)
      .filter((other) => chosen.includes(other) !== (other === value));
    return values.length > 0 ? respond(values) : removeResponse();
  };

  if (displayAsType === 'DropDown') {
    if (selectMany) {
      throw new IllegalArgumentError(
        'MultipleChoiceQuestionResponseView does not support picker with select many',
      );
    }
    return <DropDown {...inputs} />;
  }

  const options = choices.map((choice): ChoiceOptionProps => ({
    choice,
    role: selectMany ? 'checkbox' : 'radio',
    selected: chosen.includes(choice.value),
    onPress: () => press(choice.value),
  }));
  const group = { role: selectMany ? 'group' : 'radiogroup', 'aria-label': name } as const;

  if (displayAsType === 'SingleColumnDisplayAll') {
    return (
      <View {...group}>
        <OptionList options={options} scale={scale} displayMode={inputs.displayMode} />
      </View>
    );
  }
  if (scale !== 'None') {
    throw new IllegalArgumentError(
      `MultipleChoiceQuestionResponseView does not support ${displayAsType} layout with a ChoiceScaleType other than none`,
    );
  }
  const [Row, Option] = displayAsType === 'Tiled' ? [Tiles, TiledOption] : [Pills, PillOption];
  return (
    <Row {...group}>
      {options.map((option, place) => (
        <Option {...option} key={place} />
      ))}
    </Row>
  );
}
