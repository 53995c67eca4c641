import { createEnum, EnumValue, type MemberOf } from '@ql/core/enumerations';
import { IllegalArgumentError } from '@ql/core/errors';
import { Big } from 'big.js';

export interface Quantity {
  readonly value: number;
  readonly unit: MeasurementUnit;
}

export class MeasurementUnit extends EnumValue {
  constructor(
    readonly displayName: string,
    private readonly dimension: 'mass' | 'concentration',
    /** In grams, or in nanograms per millilitre. */
    private readonly size: number,
  ) {
    super(displayName);
  }

  /** Exact: only the last step may round. */
  convert(quantity: Quantity): Quantity {
    const { value, unit } = quantity;
    if (unit === this) return quantity;
    if (unit.dimension !== this.dimension) {
      throw new IllegalArgumentError(`Cannot convert to ${unit.propName}`);
    }
    return { value: new Big(value).times(unit.size).div(this.size).toNumber(), unit: this };
  }
}

export const MassUnit = createEnum('MassUnitEnum', {
  KILOGRAM: new MeasurementUnit('kg', 'mass', 1000),
  GRAM: new MeasurementUnit('g', 'mass', 1),
  STONE: new MeasurementUnit('st', 'mass', 6350.29318),
  POUND: new MeasurementUnit('lb', 'mass', 453.59237),
});
export type MassUnit = MemberOf<typeof MassUnit>;

export const ConcentrationUnit = createEnum('ConcentrationUnitEnum', {
  NANOGRAMS_PER_MILLILITRE: new MeasurementUnit('ng/mL', 'concentration', 1),
});
export type ConcentrationUnit = MemberOf<typeof ConcentrationUnit>;

export function convertToMeasurementUnit(name: string): MeasurementUnit {
  const unit = MassUnit.byPropName(name) ?? ConcentrationUnit.byPropName(name);
  if (!unit) throw new IllegalArgumentError(`Couldn't convert ${name} to any MeasurementUnit`);
  return unit;
}
