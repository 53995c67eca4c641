import { Question } from './question';

export class PlainTextQuestion extends Question<string> {
  readonly kind = 'plainText';

  /** Views keep to the maximum length; a longer text of an old record stays readable. */
  constructor(
    identifier: string,
    text: string,
    readonly maximumLength: number,
    helpText?: string,
  ) {
    super(identifier, text, helpText);
  }

  protected check(value: unknown): asserts value is string {
    if (typeof value !== 'string') this.refuseKind(value);
  }
}
