export type JsonValue =
  | string
  | number
  | boolean
  | null
  | readonly JsonValue[]
  | { readonly [name: string]: JsonValue | undefined };

// Bundlers shorten class names, and names are stored and sent: each class writes its own.

export class IllegalArgumentError extends Error {
  override name = 'IllegalArgumentError';
}

export class IllegalStateError extends Error {
  override name = 'IllegalStateError';
}

export class NotImplementedError extends Error {
  override name = 'NotImplementedError';

  constructor(message = 'Not implemented') {
    super(message);
  }
}

export class UnknownThrownValueError extends Error {
  override name = 'UnknownThrownValueError';

  constructor(readonly value: unknown) {
    super(`Something other than an error was thrown: ${String(value)}`);
  }
}

/** An error that says whether the patient may read it and whether it is reported. */
export class BaseExtendableError extends Error {
  override name = 'BaseExtendableError';
  displayToUser = false;
  reportError = false;

  constructor(
    message: string,
    override readonly cause?: Error,
    readonly tags?: Readonly<Record<string, string>>,
    readonly extraData?: Readonly<Record<string, JsonValue>>,
  ) {
    super(message);
  }
}

export function ensureIsError(value: unknown): Error {
  return value instanceof Error ? value : new UnknownThrownValueError(value);
}
