export interface NumberRollerInputs {
  readonly minimum: number;
  readonly maximum: number;
  readonly initialValue: number;
  readonly onValueChange: (value: number) => void;
  readonly accessibilityLabel: string;
}

export const numbersOf = ({ minimum, maximum }: { minimum: number; maximum: number }) =>
  Array.from({ length: maximum - minimum + 1 }, (_, place) => minimum + place);
