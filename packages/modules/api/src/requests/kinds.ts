import { throwIfUndefined } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import * as v from 'valibot';

interface Received {
  readonly type: string;
}

/** Is fetched again until a version can read it: no edition registers this type. */
interface Unreadable {
  readonly type: 'UNREADABLE';
  readonly received: object;
}

// Methods, so that the reader of one kind is also one of any kind.
interface Reader<Value, Context extends readonly unknown[]> {
  apiDeserialiser(received: object, ...context: Context): Value;
}

/** Its type tells what else it holds. What has none is of a kind that nobody knows. */
export const kind = v.fallback(v.looseObject({ type: v.string() }), { type: '' });

/** What is of an unknown kind, or broken, must not keep back what it belongs to. */
export function readKind<Value, Context extends readonly unknown[]>(
  received: Received,
  reader: Reader<Value, Context> | undefined,
  ...context: Context
): Value | Unreadable {
  const [value] = readable([reader], (reader) =>
    throwIfUndefined(reader, `No reader for the type ${received.type}`).apiDeserialiser(
      received,
      ...context,
    ),
  );
  return value ?? { type: 'UNREADABLE', received };
}
