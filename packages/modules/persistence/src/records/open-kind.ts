import { text } from './codecs';
import { mapped, type SchemaName } from './record';

// Methods, so that the configuration of one type is also one of any type.
interface SerialisationConfig<Value> {
  persistenceSerialiser(value: Value): string;
  persistenceDeserialiser(stored: string): Value;
}

/** The record of values whose type tells what else they hold. */
export const openKind = <Value extends { readonly type: string }>(
  name: SchemaName,
  configOf: (type: string) => SerialisationConfig<Value>,
) =>
  mapped<Value>()(
    name,
    { type: text, json: text },
    {
      store: (value) => ({
        type: value.type,
        json: configOf(value.type).persistenceSerialiser(value),
      }),
      restore: ({ type, json }) => configOf(type).persistenceDeserialiser(json),
    },
  );
