export interface DateTimePickerInputs {
  readonly mode: 'date' | 'time' | 'datetime';
  readonly isVisible: boolean;
  /** Shown first; the present moment when absent. */
  readonly date?: Date | undefined;
  readonly minimumDate?: Date | undefined;
  readonly maximumDate?: Date | undefined;
  readonly onConfirm: (date: Date) => void;
  readonly onCancel: () => void;
}

/** Answers with nothing when the patient cancels, or when the signal closes the picker. */
export type Pick = (inputs: DateTimePickerInputs, signal: AbortSignal) => Promise<Date | undefined>;
