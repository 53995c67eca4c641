import { EnumValue } from '@ql/core/enumerations';
import { Big } from 'big.js';

export const AssessmentScoreStyle = {
  ValueOutOfMaximum: 'ValueOutOfMaximum',
  ValueOnly: 'ValueOnly',
  Percentage: 'Percentage',
} as const;
export type AssessmentScoreStyle = keyof typeof AssessmentScoreStyle;

export const AssessmentScoreCategoryColour = {
  Red: 'RED',
  Amber: 'AMBER',
  Green: 'GREEN',
  Blue: 'BLUE',
} as const;
export type AssessmentScoreCategoryColour =
  (typeof AssessmentScoreCategoryColour)[keyof typeof AssessmentScoreCategoryColour];

export class ScoreCategory extends EnumValue {
  constructor(
    readonly readableName: string,
    readonly lowerInclusiveBound: number,
    readonly upperExclusiveBound: number,
    readonly colour: AssessmentScoreCategoryColour,
  ) {
    super(readableName);
  }
}

export interface ScoreFormatting {
  readonly decimalPlacesToRoundScoreTo: number;
  readonly style: AssessmentScoreStyle;
  /** Leaves out zeros at the end: "2.5", where others show "2.50". */
  readonly displayValueWithMinimalNumberOfSignificantDigits?: boolean;
}

export class AssessmentScore {
  constructor(
    readonly value: number,
    readonly formatting: ScoreFormatting,
    readonly minimum: number,
    readonly maximum?: number,
    private readonly categories: readonly ScoreCategory[] = [],
  ) {}

  get category(): ScoreCategory | undefined {
    return this.categories.find(
      ({ lowerInclusiveBound, upperExclusiveBound }) =>
        lowerInclusiveBound <= this.value && this.value < upperExclusiveBound,
    );
  }

  get formattedValue(): string {
    const { value, maximum = 100 } = this;
    return this.formatting.style === 'Percentage'
      ? `${this.rounded(new Big(value).times(100).div(maximum))}%`
      : this.rounded(new Big(value));
  }

  /** With what the score means, which is otherwise told by its colour alone. */
  toString(): string {
    const { formattedValue, formatting, maximum, category } = this;
    const context = formatting.style === 'ValueOutOfMaximum' ? ` out of ${maximum}` : '';
    const meaning = category ? `, ${category.readableName}` : '';
    return formattedValue + context + meaning;
  }

  private rounded(value: Big): string {
    const { decimalPlacesToRoundScoreTo: places, ...rest } = this.formatting;
    return rest.displayValueWithMinimalNumberOfSignificantDigits
      ? value.round(places).toFixed()
      : value.toFixed(places);
  }
}
