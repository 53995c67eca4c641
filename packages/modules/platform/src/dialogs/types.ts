export interface AlertButton {
  readonly title: string;
  readonly style?: 'cancel' | 'destructive';
}

export const defaultButtons: readonly AlertButton[] = [{ title: 'OK' }];

/** Answers with the pressed button, or with nothing when the alert offers none or was put away. */
export type Alert = <const Button extends AlertButton>(
  title: string,
  message?: string,
  buttons?: readonly Button[],
) => Promise<Button | undefined>;
