import type { EnumValue } from '@ql/core/enumerations';
import { CheckArgument } from '@ql/core/errors';
import type { ComponentType } from 'react';

import { Question } from './question';
import { refuse } from './refuse';

export type Picture = ComponentType<{ readonly width: number; readonly height: number }>;

export class Choice<V = unknown> {
  constructor(
    readonly label: string,
    readonly value: V,
    readonly Icon?: Picture,
  ) {}
}

/** Which end of the choices is the good one. */
export const ChoiceScaleType = {
  None: 'None',
  PositiveToNegative: 'PositiveToNegative',
  NegativeToPositive: 'NegativeToPositive',
} as const;
export type ChoiceScaleType = keyof typeof ChoiceScaleType;

export const createChoicesFromTsEnum = <
  V extends EnumValue & { readonly Icon?: Picture },
>(enumeration: {
  readonly values: readonly V[];
}): readonly Choice<V>[] =>
  enumeration.values.map((value) => new Choice(value.description, value, value.Icon));

function checkChoice(choices: readonly Choice[], value: unknown, kind: string) {
  if (choices.some((choice) => choice.value === value)) return;
  const options = choices.map((choice) => choice.value).join(',');
  refuse(
    `"${String(value)}" is not an option for this ${kind} question - potential options: [${options}]`,
  );
}

export class MultipleChoiceQuestion<V = unknown> extends Question<V> {
  readonly kind = 'multipleChoice';

  constructor(
    identifier: string,
    text: string,
    readonly choices: readonly Choice<V>[],
    readonly choiceScaleType?: ChoiceScaleType,
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    CheckArgument.isGreaterThan(choices.length, 1);
  }

  protected check(value: unknown): asserts value is V {
    checkChoice(this.choices, value, 'multiple choice');
  }
}

/** Answered with any number of the choices, also with none. */
export class ManyChoicesMultipleChoiceQuestion<V = unknown> extends Question<readonly V[]> {
  readonly kind = 'manyChoices';

  constructor(
    identifier: string,
    text: string,
    readonly choices: readonly Choice<V>[],
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    CheckArgument.isGreaterThan(choices.length, 1);
  }

  protected check(value: unknown): asserts value is readonly V[] {
    if (!Array.isArray(value)) this.refuseKind(value);
    for (const element of value) {
      checkChoice(this.choices, element, 'many choices multiple choice');
    }
  }
}

export class BooleanQuestion extends Question<boolean> {
  readonly kind = 'boolean';

  protected check(value: unknown): asserts value is boolean {
    if (typeof value !== 'boolean') this.refuseKind(value);
  }
}
