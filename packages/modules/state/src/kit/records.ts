import type { ActionCreator } from './actions';
import { withEntry } from './collections';

/** How much of the records of a kind is read: the latest of each type, or all. */
export type Extent = 'latest' | 'all';

export interface Read<Value> {
  readonly extent: Extent;
  readonly records: readonly Value[];
}

/**
 * Records that grow over years. A login brings the latest of each type, a screen that shows more asks for all: whoever
 * finds none looks at the extent, since "none yet" is not "none". Reminders and senders ask the database.
 */
export interface Records<Value> {
  readonly byId: ReadonlyMap<string, Value>;
  /** Absent until anything has been read. */
  readonly extent?: Extent;
}

/** Whether it is true of a type without records that there are none. */
export const areRead = ({ extent }: Records<unknown>) => extent !== undefined;

export const nothingRead = { byId: new Map<string, never>() };

interface Identified {
  readonly id: string;
}

/** What the state has already stays as it is, but a record that is known in part can be completed. */
export function withRead<Value extends Identified>(
  held: Records<Value>,
  { extent, records }: Read<Value>,
  complete: (known: Value, read: Value) => Value = (known) => known,
): Records<Value> {
  const read = records.map((record): [string, Value] => {
    const known = held.byId.get(record.id);
    return [record.id, known ? complete(known, record) : record];
  });
  const isNews = read.some(([id, record]) => held.byId.get(id) !== record);
  const reached = held.extent === 'all' ? held.extent : extent;
  if (!isNews && reached === held.extent) return held;
  const byId = new Map(read);
  for (const [id, record] of held.byId) if (!byId.has(id)) byId.set(id, record);
  return { byId, extent: reached };
}

export const withRecord = <Value extends Identified>(
  held: Records<Value>,
  record: Value,
): Records<Value> => ({ ...held, byId: withEntry(held.byId, record.id, record) });

/** The way to all records of a kind: whoever takes the list has it read to its end. */
export interface RecordKind<State, Value = unknown> {
  readonly recordsIn: (state: State) => Records<Value>;
  readonly load: {
    readonly request: ActionCreator<Extent>;
    readonly success: { readonly type: string };
  };
  /** In the order of display. */
  readonly listIn: (state: State) => readonly Value[];
}
