import { text } from './codecs';
import { mapped, type SchemaName } from './record';

// Methods, so that the configuration of one type is also one of any type.
interface SerialisationConfig<Value> {
  persistenceSerialiser(value: Value): string;
  persistenceDeserialiser(stored: string): Value;
}

/** The record of values whose type tells what else they hold. What nobody has registered is kept as it is. */
export const openKind = <Value extends { readonly type: string }>(
  name: SchemaName,
  findConfig: (type: string) => SerialisationConfig<Value> | undefined,
) =>
  mapped<Value>()(
    name,
    { type: text, json: text },
    {
      store: (value) => ({
        type: value.type,
        json: findConfig(value.type)?.persistenceSerialiser(value) ?? JSON.stringify(value),
      }),
      restore: ({ type, json }) =>
        findConfig(type)?.persistenceDeserialiser(json) ?? JSON.parse(json),
    },
  );
