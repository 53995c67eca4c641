import { IllegalArgumentError } from '@ql/core/errors';
import type { ChoiceScaleType, QuestionsDisplayMode } from '@ql/domain/questions';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { useIsCurrentPage } from '../widgets';
import { ListOption, PillOption, TiledOption, type ChoiceOptionProps } from './choice-options';
import { useQuestionName } from './question-name';
import type { MultipleChoiceQuestionResponseFrontendConfig } from './response-configs';
import type { AnswerViewProps, MultipleChoiceQuestionResponsesModel } from './response-models';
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

const Pills = styled(View, { flexDirection: 'row' }, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
  marginBottom: spacing.small,
}));

/** Calls back when the patient moves on to another page, not when the whole list closes. */
function useLeavingPage(onLeave: () => void) {
  const isCurrent = useIsCurrentPage();
  const wasCurrent = useRef(isCurrent);
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    if (wasCurrent.current && !isCurrent) leave();
    wasCurrent.current = isCurrent;
  }, [isCurrent]);
}

const listOf = (response: unknown): readonly unknown[] => (Array.isArray(response) ? response : []);

export function MultipleChoiceQuestionResponseView({
  respond,
  removeResponse,
  response,
  choices,
  choiceScaleType,
  selectMany,
  displayMode,
  config,
}: AnswerViewProps<
  MultipleChoiceQuestionResponsesModel,
  MultipleChoiceQuestionResponseFrontendConfig
>) {
  const name = useQuestionName();
  const displayAsType = config?.displayAsType ?? 'SingleColumnDisplayAll';
  const isSelected = (value: unknown) =>
    selectMany ? listOf(response).includes(value) : value === response;

  useLeavingPage(() => {
    if (!selectMany || response !== undefined) return;
    console.log(
      'Navigating away from many-choices multiple select question with nothing selected, adding empty response',
    );
    respond([]);
  });

  const press = (value: unknown) => {
    if (!selectMany) return isSelected(value) ? removeResponse() : respond(value);
    const values = choices
      .map((choice) => choice.value)
      .filter((other) => isSelected(other) !== (other === value));
    return values.length > 0 ? respond(values) : removeResponse();
  };

  const options = choices.map((choice): ChoiceOptionProps => ({
    choice,
    role: selectMany ? 'checkbox' : 'radio',
    selected: isSelected(choice.value),
    onPress: () => press(choice.value),
  }));

  if (displayAsType !== 'SingleColumnDisplayAll' && choiceScaleType !== 'None') {
    throw new IllegalArgumentError(
      `MultipleChoiceQuestionResponseView does not support ${displayAsType} layout with a ChoiceScaleType other than none`,
    );
  }

  return (
    <View role={selectMany ? 'group' : 'radiogroup'} aria-label={name}>
      {displayAsType === 'Tiled' && (
        <Tiles>
          {options.map((option, place) => (
            <TiledOption {...option} key={place} />
          ))}
        </Tiles>
      )}
      {displayAsType === 'Pills' && (
        <Pills>
          {options.map((option, place) => (
            <PillOption {...option} key={place} />
          ))}
        </Pills>
      )}
      {displayAsType === 'SingleColumnDisplayAll' && (
        <OptionList options={options} scale={choiceScaleType} displayMode={displayMode} />
      )}
    </View>
  );
}
