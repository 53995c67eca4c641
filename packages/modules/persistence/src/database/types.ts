export interface ObjectSchema {
  readonly name: string;
  readonly primaryKey?: string;
  readonly embedded?: boolean;
  readonly properties: Readonly<Record<string, Property>>;
}

/**
 * "string", "int", "bool", "double", "float" or the name of an object type; "?" after it for what may be null, "[]"
 * for a list. "RealmUser.patient" is a back link from that field, and nothing is stored for it.
 */
export type Property = string | { readonly type: string; readonly indexed?: boolean };

export interface RecordClass<T> {
  new (): T;
  readonly schema: ObjectSchema;
  /** Of a list, whether its rows stay in it when others are written to it. */
  readonly fields?: Readonly<Record<string, { readonly keepsRows?: boolean }>>;
}

/** A record class, or the name of a type in migrations. */
export type Type<T> = string | RecordClass<T>;

export interface Query<T> {
  /** All of them must hold. Texts are found whatever the case of their letters. */
  where?: { [K in keyof T]?: Condition<T[K]> | Condition<T[K]>[] };
  orderBy?: keyof T & string;
  descending?: boolean;
  limit?: number;
  /** The first stored object of each value of this field. */
  distinct?: keyof T & string;
  /** A list that stays empty: `items` reads it. */
  without?: keyof T & string;
}

export type Condition<V> =
  | V
  | null
  | { notNull: true }
  | { from?: V; before?: V }
  | { in: V[] }
  | { beginsWith: string }
  | { contains: string };
