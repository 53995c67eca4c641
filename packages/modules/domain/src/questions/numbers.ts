import { LocalDate } from '@ql/core/dates';
import { CheckArgument } from '@ql/core/errors';
import { Big } from 'big.js';

import { MeasurementUnit, type Quantity } from '../measurements';
import { Question } from './question';
import { refuse } from './refuse';

/** What the ends of a scale mean. */
export const ScaleType = {
  None: 'None',
  LowIsPositiveHighIsNegative: 'LowIsPositiveHighIsNegative',
  HighIsPositiveLowIsNegative: 'HighIsPositiveLowIsNegative',
} as const;
export type ScaleType = keyof typeof ScaleType;

const isNumber = (value: unknown): value is number => Number.isFinite(value);

export const countDecimalPlaces = (value: number): number =>
  new Big(value).toFixed().split('.')[1]?.length ?? 0;

interface Bounds {
  readonly minimum?: number;
  readonly maximum?: number;
}

function checkBounds({ minimum = -Infinity, maximum = Infinity }: Bounds) {
  CheckArgument.isGreaterThan(maximum, minimum);
}

function checkAmount({ minimum, maximum }: Bounds, decimalPlaces: number, value: number) {
  if (minimum !== undefined && value < minimum) {
    refuse(`response (${value}) must not be less than (${minimum})`);
  }
  if (maximum !== undefined && value > maximum) {
    refuse(`response (${value}) must not exceed maximum (${maximum})`);
  }
  if (countDecimalPlaces(value) > decimalPlaces) {
    refuse(`response (${value}) must not have more than (${decimalPlaces}) decimal places`);
  }
}

export class PointOnScaleQuestion extends Question<number> {
  readonly kind = 'pointOnScale';
  readonly choices: readonly number[];

  constructor(
    identifier: string,
    text: string,
    readonly minimum: number,
    readonly maximum: number,
    readonly stepAmount = 1,
    readonly minimumText?: string,
    readonly maximumText?: string,
    readonly scaleType?: ScaleType,
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    const step = new Big(stepAmount);
    const range = new Big(maximum).minus(minimum);
    CheckArgument.isGreaterThan(maximum, minimum);
    CheckArgument.isGreaterThan(stepAmount, 0);
    CheckArgument.isLessThan(stepAmount, range.toNumber());
    CheckArgument.isEqualTo(range.mod(step).toNumber(), 0);
    const points = range.div(step).toNumber() + 1;
    // Exact sums would take a large part of the time in which all questionnaires are loaded.
    this.choices = Array.from({ length: points }, (_, index) =>
      Number((minimum + index * stepAmount).toFixed(9)),
    );
  }

  protected check(value: unknown): asserts value is number {
    if (!isNumber(value) || !this.choices.includes(value)) {
      refuse('response must be an option for this question');
    }
  }
}

export class NumericQuestion extends Question<number> {
  readonly kind = 'numeric';

  constructor(
    identifier: string,
    text: string,
    readonly decimalPlaces: number,
    readonly minimum?: number,
    readonly maximum?: number,
    readonly unitName?: string,
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    CheckArgument.isGreaterThanOrEqualTo(decimalPlaces, 0);
    checkBounds(this);
  }

  protected check(value: unknown): asserts value is number {
    if (!isNumber(value)) this.refuseKind(value);
    checkAmount(this, this.decimalPlaces, value);
  }
}

export interface MeasurementOnDate {
  readonly measurement?: number;
  readonly whenMeasured: LocalDate;
}

const isMeasurementOnDate = (value: unknown): value is MeasurementOnDate =>
  value instanceof Object &&
  'whenMeasured' in value &&
  value.whenMeasured instanceof LocalDate &&
  (!('measurement' in value) || value.measurement === undefined || isNumber(value.measurement));

export class MeasurementOnDateQuestion extends Question<MeasurementOnDate> {
  readonly kind = 'measurementOnDate';

  constructor(
    identifier: string,
    text: string,
    readonly checkboxLabel: string,
    readonly minimum?: number,
    readonly maximum?: number,
    readonly unitName?: string,
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    checkBounds(this);
  }

  protected check(value: unknown): asserts value is MeasurementOnDate {
    if (!isMeasurementOnDate(value)) this.refuseKind(value);
    const { minimum = -Infinity, maximum = Infinity } = this;
    const { measurement } = value;
    if (measurement !== undefined && (measurement < minimum || measurement > maximum)) {
      refuse(
        `response (${measurement}) must be within minimum (${minimum}) and maximum (${maximum})`,
      );
    }
  }
}

export interface QuantityUnitConfig extends Bounds {
  readonly unit: MeasurementUnit;
}

const isQuantity = (value: unknown): value is Quantity =>
  value instanceof Object &&
  'value' in value &&
  isNumber(value.value) &&
  'unit' in value &&
  value.unit instanceof MeasurementUnit;

export class QuantityQuestion extends Question<Quantity> {
  readonly kind = 'quantity';

  constructor(
    identifier: string,
    text: string,
    readonly expectedUnitConfigs: readonly QuantityUnitConfig[],
    readonly decimalPlaces: number,
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    for (const { unit, minimum = -Infinity, maximum = Infinity } of expectedUnitConfigs) {
      if (minimum >= maximum) {
        refuse(
          `Unit (${unit.propName}) maximum value (${maximum}) must be greater than the minimum value (${minimum}).`,
        );
      }
    }
    if (decimalPlaces < 0) {
      refuse(`decimalPlaces(${decimalPlaces}) must be greater than or equal to 0`);
    }
  }

  protected check(value: unknown): asserts value is Quantity {
    if (!isQuantity(value)) this.refuseKind(value);
    const config = this.expectedUnitConfigs.find(({ unit }) => unit === value.unit);
    if (!config) {
      refuse(
        `Response of unit ${value.unit.displayName} is not an acceptable unit for question with id: ${this.identifier}`,
      );
    }
    checkAmount(config, this.decimalPlaces, value.value);
  }
}
