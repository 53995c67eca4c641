import type { ReactElement, ReactNode } from 'react';

export interface PickerItem<Value> {
  readonly label: string;
  readonly value: Value;
}

export interface PickerInputs<Value> {
  readonly items: readonly PickerItem<Value>[];
  readonly value: Value | undefined;
  /** An entry before the items that stands for no value. */
  readonly placeholder?: string;
  readonly onValueChange: (value: Value | undefined) => void;
  readonly accessibilityLabel: string;
  /** What is seen while the picker is closed. */
  readonly children: ReactNode;
}

export type PickerComponent = <Value>(inputs: PickerInputs<Value>) => ReactElement;

export function entriesOf<Value>({
  items,
  placeholder,
}: PickerInputs<Value>): readonly PickerItem<Value | undefined>[] {
  return placeholder === undefined ? items : [{ label: placeholder, value: undefined }, ...items];
}
