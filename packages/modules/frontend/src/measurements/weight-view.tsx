import { throwIfUndefined } from '@ql/core/errors';
import { MassUnit, type Quantity } from '@ql/domain/measurements';
import type { QuantityQuestionResponseModel } from '@ql/domain/questions';
import { NumberRoller } from '@ql/platform/number-roller';
import { Fragment } from 'react';
import { View } from 'react-native';

import type { AnswerViewProps } from '../questions';
import { styled } from '../theme';
import { Text, ThemedButtonBar } from '../widgets';

/** Two rollers show whole units and their parts. */
interface Scale {
  readonly unit: MassUnit;
  /** What one part weighs in this unit. */
  readonly part: number;
  readonly partsOfWhole: number;
  /** Of each roller, its name and what stands behind it. */
  readonly whole: readonly [name: string, sign: string];
  readonly rest: readonly [name: string, sign: string];
  readonly help: string;
}

const metric: Scale = {
  unit: MassUnit.GRAM,
  part: 100,
  partsOfWhole: 10,
  whole: ['Kilograms', ' ● '],
  rest: ['Tenths of a kilogram', 'kg'],
  help: 'If your scales show 70kg and 200g, enter 70.2',
};

const imperial: Scale = {
  unit: MassUnit.POUND,
  part: 1,
  partsOfWhole: 14,
  whole: ['Stones', 'st'],
  rest: ['Pounds', 'lb'],
  help: '',
};

const lightest: Quantity = { value: 6000, unit: MassUnit.GRAM };

const Frame = styled(
  View,
  { width: '100%', overflow: 'hidden' },
  (_, { textField, primitives: { colors, spacing } }) => ({
    gap: spacing.small,
    paddingBottom: spacing.small,
    borderRadius: textField.borderRadius,
    borderWidth: textField.borderWidth,
    borderColor: colors.grey.base,
    backgroundColor: colors.white,
  }),
);

const Help = styled(Text, { minHeight: 30, textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  paddingHorizontal: primitives.spacing.small,
}));

const Rollers = styled(View, {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
});

const Sign = styled(
  Text,
  { minWidth: 30, textAlign: 'center' },
  (_, { textField, primitives }) => ({
    ...primitives.font.size.large,
    color: textField.color,
    paddingHorizontal: primitives.spacing.smaller,
  }),
);

/** Kilograms and tenths, or stones and pounds; the answer is in the unit that is shown. */
export function WeightQuestionView({
  response: weight = lightest,
  respond,
  unitConfigs,
}: AnswerViewProps<QuantityQuestionResponseModel>) {
  const scale = weight.unit === MassUnit.POUND ? imperial : metric;

  function partsOn({ unit, part }: Scale) {
    const { minimum = 0, maximum = Infinity } = throwIfUndefined(
      unitConfigs.find((config) => config.unit === unit),
    );
    const parts = Math.round(unit.convert(weight).value / part);
    const [least, most] = [minimum / part, maximum / part];
    return { least, most, parts: Math.min(Math.max(parts, least), most) };
  }

  const { least, most, parts } = partsOn(scale);
  const { unit, part, partsOfWhole } = scale;
  const wholes = Math.floor(parts / partsOfWhole);
  const rest = parts % partsOfWhole;
  const heaviest = Math.floor(most / partsOfWhole);

  const rollers = [
    {
      look: scale.whole,
      minimum: Math.floor(least / partsOfWhole),
      maximum: heaviest,
      initialValue: wholes,
      partsFor: (chosen: number) => chosen * partsOfWhole + rest,
    },
    {
      look: scale.rest,
      minimum: 0,
      maximum: wholes === heaviest ? most % partsOfWhole : partsOfWhole - 1,
      initialValue: rest,
      partsFor: (chosen: number) => wholes * partsOfWhole + chosen,
    },
  ];

  const choice = (label: string, other: Scale) => ({
    label,
    selected: other === scale,
    onPress() {
      if (other !== scale) respond({ value: partsOn(other).parts * other.part, unit: other.unit });
    },
  });

  return (
    <Frame>
      <ThemedButtonBar mode="Bar" buttons={[choice('kg', metric), choice('st', imperial)]} />
      <Help>{scale.help}</Help>
      <Rollers>
        {rollers.map(({ look: [name, sign], partsFor, ...range }) => (
          // A roller keeps its own position, so another range needs another roller.
          <Fragment key={`${name} ${range.maximum}`}>
            <NumberRoller
              {...range}
              accessibilityLabel={name}
              onValueChange={(chosen) =>
                respond({ value: Math.min(partsFor(chosen), most) * part, unit })
              }
            />
            <Sign>{sign}</Sign>
          </Fragment>
        ))}
      </Rollers>
    </Frame>
  );
}
