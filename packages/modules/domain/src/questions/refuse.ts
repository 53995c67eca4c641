import { IllegalArgumentError } from '@ql/core/errors';

export function refuse(message: string): never {
  throw new IllegalArgumentError(message);
}
