import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type { Sql, SqlValue } from '@ql/platform/database';

import { type Field, type Model, modelsOf, type Types, type Values } from './model';
import { select, type Selection } from './query';
import { type Row, rowOf, withRow } from './row';
import type { Query, Type } from './types';

declare module '@ql/core/container' {
  interface Bindings {
    Database: Database;
  }
}

interface StoredRow {
  readonly id: number;
  readonly doc: string;
}

type Change = readonly [path: string, value: unknown];

/** A function of SQLite takes a limited number of values. */
const CHANGES_AT_ONCE = 50;

/** Whether an object whose key is stored already is refused or changed. */
type Mode = 'new' | 'update';

const isId = (stored: unknown): stored is number => typeof stored === 'number';
const isObject = (value: unknown): value is Values => typeof value === 'object' && value !== null;

/** Reads objects as they are at that moment: copies that never change afterwards. */
export class View {
  /** Without a prefix a name stands for a migration's copy of the table, where there is one. */
  protected readonly prefix: string = '';
  protected readonly models: ReadonlyMap<string, Model>;

  constructor(
    protected readonly sql: Sql,
    types: Types,
  ) {
    this.models = modelsOf(types);
  }

  /** Without an order they come as they were created. */
  objects<T>(type: Type<T>, query: Query<T> = {}): T[] {
    const model = this.model(type);
    return this.read(model, this.rows(model, query), query.without);
  }

  object<T>(type: Type<T>, key: string | number): T | undefined {
    const model = this.model(type);
    return this.read<T>(model, this.rows(model, { where: { [model.key]: key } }))[0];
  }

  /** Of each type the latest objects, by this field. They come as they were created. */
  latest<T extends { type: string }>(
    type: Type<T>,
    field: keyof T & string,
    types: readonly { readonly key: string }[],
    count: number,
  ): T[] {
    const model = this.model(type);
    const table = this.table(model);
    const order = `ORDER BY doc->>'$.${model.field(field).name}' DESC, id DESC LIMIT ?`;
    const latest = `SELECT id FROM ${table} WHERE doc->>'$.type' = wanted.value ${order}`;
    const sql = `SELECT self.id, self.doc FROM json_each(?) AS wanted JOIN ${table} AS self ON self.id IN (${latest}) ORDER BY self.id`;
    const keys = JSON.stringify(types.map(({ key }) => key));
    return this.read(model, this.find(sql, [keys, count]));
  }

  /** All objects of a type, the newest first, in portions that are read when they are asked for. */
  *portions<T>(type: Type<T>, size: number): Generator<T[], undefined> {
    const model = this.model(type);
    const sql = `SELECT id, doc FROM ${this.table(model)} WHERE id < ? ORDER BY id DESC LIMIT ?`;
    for (let before = Number.MAX_SAFE_INTEGER; ;) {
      const rows = this.find(sql, [before, size]);
      const last = rows.at(-1);
      if (!last) return;
      yield this.read(model, rows);
      before = last.id;
    }
  }

  /** What an object that was read has in a list, the last ones first, in such portions, too. */
  *items<T extends object, Name extends keyof T & string>(
    object: T,
    name: Name,
    size: number,
  ): Generator<T[Name]> {
    const { type, id } = storedRowOf(object);
    const field = this.model(type).field(name);
    const target = this.model(field.type);
    const [row] = this.documents(this.model(type), [id]);
    const stored: readonly unknown[] = row ? JSON.parse(row.doc)[name] : [];
    for (let end = stored.length; end > 0; end -= size) {
      const [items] = this.restore(target, [stored.slice(Math.max(0, end - size), end)]);
      yield items as T[Name];
    }
  }

  /** Whether there is such an object, without reading it. */
  has(type: Type<unknown>, key: string | number): boolean {
    return this.idOf(this.model(type), key) !== undefined;
  }

  /** The objects that have this one in a list. */
  holders<T>(type: Type<T>, list: keyof T & string, item: object): T[] {
    const model = this.model(type);
    const items = `SELECT value FROM json_each(doc, '$.${model.field(list).name}')`;
    const sql = `SELECT id, doc FROM ${this.table(model)} WHERE ? IN (${items}) ORDER BY id`;
    return this.read(model, this.find(sql, [storedRowOf(item).id]));
  }

  /** Those in whose list one of these stands first or last: for that there can be indexes. */
  holdersAtEnd<T>(type: Type<T>, list: keyof T & string, items: readonly object[]): T[] {
    const model = this.model(type);
    const ids = JSON.stringify(items.map((item) => storedRowOf(item).id));
    const ends = ['0', '#-1'].map(
      (place) =>
        `doc->>'$.${model.field(list).name}[${place}]' IN (SELECT value FROM json_each(?))`,
    );
    const sql = `SELECT id, doc FROM ${this.table(model)} WHERE ${ends.join(' OR ')} ORDER BY id`;
    return this.read(model, this.find(sql, [ids, ids]));
  }

  /** The objects of a type to which no other object links. */
  unlinked<T>(type: Type<T>): T[] {
    const model = this.model(type);
    const links = [...this.models.values()]
      .filter((holder) => !holder.schema.embedded)
      .flatMap((holder) =>
        holder
          .holding([model.name])
          .map((field) => `SELECT value FROM ${this.table(holder)}, json_each(doc, '$.${field}')`),
      );
    const linked = `SELECT value FROM (${links.join(' UNION ALL ')}) WHERE value IS NOT NULL`;
    const sql = `SELECT id, doc FROM ${this.table(model)} WHERE id NOT IN (${linked}) ORDER BY id`;
    return this.read(model, this.find(sql));
  }

  protected find<Found = StoredRow>(sql: string, params?: readonly SqlValue[]): Found[] {
    return this.sql.all(sql, params);
  }

  protected model(type: Type<unknown>): Model {
    const name = typeof type === 'string' ? type : type.schema.name;
    const model = this.models.get(name);
    if (!model) throw new IllegalArgumentError(`The database has no type ${name}`);
    return model;
  }

  protected table(model: Model): string {
    return `${this.prefix}"${model.name}"`;
  }

  protected idOf(model: Model, key: string | number): number | undefined {
    const sql = `SELECT id FROM ${this.table(model)} WHERE doc->>'$.${model.key}' = ?`;
    return this.find<Pick<StoredRow, 'id'>>(sql, [key])[0]?.id;
  }

  protected documents(model: Model, ids: readonly number[]): StoredRow[] {
    const sql = `SELECT id, doc FROM ${this.table(model)} WHERE id IN (SELECT value FROM json_each(?))`;
    return this.find(sql, [JSON.stringify(ids)]);
  }

  protected rows(model: Model, query: Selection): StoredRow[] {
    const { sql, params } = select(this.table(model), query, (name) => this.column(model, name));
    return this.find(sql, params);
  }

  private column(model: Model, name: string): string {
    const field = model.field(name);
    const value = `self.doc->>'$.${name}'`;
    const target = field.isObject && !field.isList ? this.model(field.type) : undefined;
    if (!target || target.schema.embedded) return value;
    // A link to an object that was deleted counts as null.
    return `(SELECT id FROM ${this.table(target)} WHERE id = ${value})`;
  }

  protected read<T>(model: Model, rows: readonly StoredRow[], without?: string): T[] {
    const objects = rows.map(({ id }) => withRow(model.create(), { type: model.name, id }));
    const documents = rows.map(({ doc }) => JSON.parse(doc));
    return this.fill(model, objects, documents, without) as T[];
  }

  private fill(
    model: Model,
    objects: Values[],
    documents: readonly Values[],
    without?: string,
  ): Values[] {
    if (!objects.length) return objects;
    for (const field of model.fields.values()) {
      const stored = documents.map((document) =>
        field.name === without ? field.initial : (document[field.name] ?? field.initial),
      );
      const values = field.isObject ? this.restore(this.model(field.type), stored) : stored;
      objects.forEach((object, index) => {
        object[field.name] = values[index];
      });
    }
    return objects;
  }

  /** The objects of a field: its links are stored as the ids of their rows, embedded objects stand in place. */
  private restore(target: Model, stored: readonly unknown[]): unknown[] {
    const all = stored.flat();
    const ids = [...new Set(all.filter(isId))];
    const rows = ids.length ? this.documents(target, ids) : [];
    const embedded = all.filter(isObject);
    const copies = embedded.map(() => target.create());
    const objects = [...this.read(target, rows), ...this.fill(target, copies, embedded)];
    const keys = [...rows.map((row) => row.id), ...embedded];
    const found = new Map<unknown, unknown>(keys.map((key, index) => [key, objects[index]]));
    return stored.map((value) =>
      Array.isArray(value)
        ? value.flatMap((one) => found.get(one) ?? [])
        : (found.get(value) ?? null),
    );
  }
}

function storedRowOf(object: object): Row {
  const row = rowOf(object);
  if (!row) throw new IllegalArgumentError('Only an object that was read can be changed');
  return row;
}

export class Database extends View {
  protected override readonly prefix = 'main.';
  private isWriting = false;

  /** One transaction: all of it is stored, or nothing. */
  write<T>(change: () => T): T {
    if (this.isWriting) throw new IllegalStateError('A write is going on already');
    this.sql.run('BEGIN IMMEDIATE');
    this.isWriting = true;
    try {
      const result = change();
      const waits = isObject(result) && 'then' in result;
      if (waits) throw new IllegalStateError('A write must not wait');
      this.sql.run('COMMIT');
      return result;
    } catch (error) {
      this.rollBack();
      throw error;
    } finally {
      this.isWriting = false;
    }
  }

  /** With "update" an object whose key is stored already gets the given values and keeps the others. */
  create<T>(type: Type<T>, values: Partial<T>, mode: Mode = 'new'): void {
    this.store(this.model(type), { ...values }, mode);
  }

  update(object: object, values: object): void {
    this.revise(object, { ...values }, 'update');
  }

  /** Changes an object by its key without reading it, and says whether there is one. */
  set<T>(type: Type<T>, key: string | number, values: Partial<T>): boolean {
    const model = this.model(type);
    const changes = Object.entries(values).map(([name, value]): Change => {
      const field = model.field(name);
      if (field.keepsRows) throw new IllegalArgumentError(`Rows are appended to ${name}`);
      return [name, this.stored(field, value, 'update')];
    });
    return this.edit(model, key, 'json_set', changes);
  }

  /** Puts items behind those of a list, which takes the same time however long that is. */
  append<T, Name extends keyof T & string>(
    type: Type<T>,
    key: string | number,
    name: Name,
    items: T[Name] & readonly unknown[],
  ): boolean {
    const model = this.model(type);
    const field = model.field(name);
    const changes = items.map((item): Change => [
      `${name}[#]`,
      this.storedValue(field, item, 'new'),
    ]);
    return this.edit(model, key, 'json_insert', changes);
  }

  delete(objects: object | object[]): void {
    for (const object of [objects].flat()) {
      const row = storedRowOf(object);
      const model = this.model(row.type);
      this.change(model, `DELETE FROM ${this.table(model)} WHERE id = ?`, [row.id]);
    }
  }

  close(): void {
    this.sql.close();
  }

  private revise(object: object, values: Values, mode: Mode) {
    const row = storedRowOf(object);
    const model = this.model(row.type);
    const [stored] = this.documents(model, [row.id]);
    if (!stored) throw new IllegalStateError(`This ${model.name} was deleted`);
    this.replace(model, stored, values, mode);
  }

  protected change(_: Model, sql: string, params: readonly SqlValue[]): number {
    if (!this.isWriting) throw new IllegalStateError('A change needs a write around it');
    return this.sql.run(sql, params);
  }

  private edit(
    model: Model,
    key: string | number,
    edit: 'json_set' | 'json_insert',
    changes: readonly Change[],
  ): boolean {
    const table = this.table(model);
    const id = this.idOf(model, key);
    if (id === undefined) return false;
    for (let first = 0; first < changes.length; first += CHANGES_AT_ONCE) {
      const some = changes.slice(first, first + CHANGES_AT_ONCE);
      const edits = some.map(([path]) => `, '$.${path}', json(?)`).join('');
      const sql = `UPDATE ${table} SET doc = ${edit}(doc${edits}) WHERE id = ?`;
      this.change(model, sql, [...some.map(([, value]) => JSON.stringify(value)), id]);
    }
    return true;
  }

  /** Gives the id of the row. */
  private store(model: Model, values: Values, mode: Mode): number {
    const { primaryKey } = model.schema;
    const [known] =
      mode === 'update' && primaryKey
        ? this.rows(model, { where: { [primaryKey]: values[primaryKey] } })
        : [];
    if (known) {
      this.replace(model, known, values, mode);
      return known.id;
    }
    const document = this.document(model, values, mode);
    return this.change(model, `INSERT INTO ${this.table(model)} (doc) VALUES (?)`, [
      JSON.stringify(document),
    ]);
  }

  protected replace(model: Model, { id, doc }: StoredRow, values: Values, mode: Mode) {
    const document = this.document(model, values, mode, JSON.parse(doc));
    this.change(model, `UPDATE ${this.table(model)} SET doc = ? WHERE id = ?`, [
      JSON.stringify(document),
      id,
    ]);
  }

  private document(model: Model, values: Values, mode: Mode, before?: Values): Values {
    for (const name of Object.keys(values)) model.field(name);
    const document: Values = {};
    for (const field of model.fields.values()) {
      const value = values[field.name];
      const known = before && (before[field.name] ?? field.initial);
      document[field.name] =
        before && value === undefined ? known : this.stored(field, value, mode, known);
    }
    return document;
  }

  private stored(field: Field, value: unknown, mode: Mode, before?: unknown): unknown {
    if (!field.isList) return this.storedValue(field, value, mode);
    const items = [value ?? []].flat().map((one) => this.storedValue(field, one, mode));
    if (!field.keepsRows) return items;
    const written = new Set(items);
    const others = [before].flat().filter((one) => isId(one) && !written.has(one));
    return [...others, ...items];
  }

  private storedValue(field: Field, value: unknown, mode: Mode): unknown {
    if (!field.isObject || !isObject(value)) return field.plain(value ?? null);
    const target = this.model(field.type);
    if (target.schema.embedded) return this.document(target, value, mode);
    const row = rowOf(value);
    return row?.type === target.name ? row.id : this.store(target, value, mode);
  }

  private rollBack() {
    try {
      this.sql.run('ROLLBACK');
    } catch {
      // After some errors, such as a full disk, SQLite has rolled back by itself.
    }
  }
}
