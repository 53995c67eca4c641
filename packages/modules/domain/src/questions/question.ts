import type { QuestionKind } from './kinds';
import { refuse } from './refuse';

export interface QuestionResponse<V = unknown> {
  readonly question: Question<V>;
  readonly value: V;
}

/** The response to each answered question, by its identifier, in the order of first answers. */
export type QuestionResponses = ReadonlyMap<string, QuestionResponse>;

export abstract class Question<V = unknown> {
  abstract readonly kind: QuestionKind;

  constructor(
    readonly identifier: string,
    readonly text: string,
    readonly helpText?: string,
    readonly sectionTitle?: string,
  ) {}

  /** The patient answers: every limit holds. */
  respond(value: V): QuestionResponse<V> {
    const response = this.restore(value);
    this.checkMoment(value);
    return response;
  }

  /** An answer was stored or received: limits that move with the clock no longer hold. */
  restore(value: unknown): QuestionResponse<V> {
    this.check(value);
    return { question: this, value };
  }

  protected abstract check(value: unknown): asserts value is V;

  protected checkMoment(_value: V) {}

  protected refuseKind(value: unknown): never {
    refuse(`response (${String(value)}) is not of the kind that ${this.identifier} asks for`);
  }
}
