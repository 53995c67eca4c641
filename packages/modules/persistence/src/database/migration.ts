import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { Sql, SqlValue } from '@ql/platform/database';

import { Database, View } from './database';
import { type Model, modelsOf, type Types, type Values } from './model';
import { createTable, indexesOf } from './tables';

export type MigrationFunction = (old: View, now: Migration) => void;

export interface Version {
  readonly schema: Types;
  readonly schemaVersion: number;
  /** Types that become embedded: every holder gets a copy of its own, and what nothing holds goes. */
  readonly resolveEmbeddedConstraints?: boolean;
  readonly migration?: MigrationFunction;
}

/** The database as it becomes, while the old view still shows how it was. */
export class Migration extends Database {
  private readonly before: ReadonlyMap<string, Model>;
  private readonly copied = new Set<string>();

  constructor(
    sql: Sql,
    private readonly oldTypes: Types,
    private readonly version: Version,
  ) {
    super(sql, version.schema);
    this.before = modelsOf(oldTypes);
  }

  /** Removes a type with all its objects; one that only leaves the schema stays in the file. */
  deleteType(name: string) {
    this.copyForOldView(name);
    this.sql.run(`DROP TABLE IF EXISTS main."${name}"`);
  }

  /** Fits the tables to the new version, before and after the function that moves what they hold. */
  run(migration: MigrationFunction) {
    const models = [...this.models.values()];
    const changed = models.filter(({ name, schema }) => this.before.get(name)?.schema !== schema);
    const embedded = changed.filter(({ schema }) => schema.embedded);
    const separate = changed.filter(({ schema }) => !schema.embedded);
    this.write(() => {
      this.createTables([...this.before.values(), ...models]);
      for (const model of separate) this.reshape(model);
      const freed = separate.filter(({ name }) => this.before.get(name)?.schema.embedded);
      this.storeAgain(freed, 'object');
      migration(new View(this.sql, this.oldTypes), this);
      if (this.version.resolveEmbeddedConstraints) this.embed(embedded);
      for (const { schema } of models) {
        if (!schema.embedded) this.runAll(indexesOf('main.', schema).values());
      }
      for (const name of this.copied) this.sql.run(`DROP TABLE temp."${name}"`);
      this.sql.run(`PRAGMA user_version = ${this.version.schemaVersion + 1}`);
    });
  }

  protected override change(model: Model, sql: string, params: readonly SqlValue[]): number {
    this.copyForOldView(model.name);
    return super.change(model, sql, params);
  }

  /**
   * Before the first change of a table; a name without a prefix finds the copy first. It has no indexes:
   * migrations go through all objects of a type.
   */
  private copyForOldView(name: string) {
    const schema = this.before.get(name)?.schema;
    if (!schema || schema.embedded || this.copied.has(name)) return;
    this.copied.add(name);
    this.sql.run(createTable('temp.', name));
    this.sql.run(`INSERT INTO temp."${name}" SELECT id, doc FROM main."${name}"`);
  }

  private runAll(statements: Iterable<string>) {
    for (const sql of statements) this.sql.run(sql);
  }

  /** A new file lacks the types that no record class has, and a later version may read them. */
  private createTables(models: readonly Model[]) {
    const separate = models.filter(({ schema }) => !schema.embedded);
    const names = new Set(separate.map(({ name }) => name));
    for (const name of names) this.sql.run(createTable('main.', name));
  }

  private reshape(model: Model) {
    const before = this.before.get(model.name);
    if (!before || before.schema.embedded) return;
    const indexes = indexesOf('main.', model.schema);
    for (const [name, sql] of indexesOf('main.', before.schema)) {
      if (indexes.get(name) !== sql) this.sql.run(`DROP INDEX IF EXISTS ${name}`);
    }
    const patch: Values = {};
    for (const name of before.fields.keys()) if (!model.fields.has(name)) patch[name] = null;
    for (const field of model.fields.values()) {
      if (!field.keeps(before.fields.get(field.name))) patch[field.name] = field.initial;
    }
    if (Object.keys(patch).length) {
      this.change(model, `UPDATE ${this.table(model)} SET doc = json_patch(doc, ?)`, [
        JSON.stringify(patch),
      ]);
    }
  }

  private embed(models: readonly Model[]) {
    this.storeAgain(models, 'number');
    for (const { name } of models) this.sql.run(`DROP TABLE IF EXISTS main."${name}"`);
  }

  /**
   * Stores objects of these types anew in all that hold them: embedded ones as rows, or what was linked by
   * the number of its row as copies in place.
   */
  private storeAgain(models: readonly Model[], oldForm: 'object' | 'number') {
    const types = models.map(({ name }) => name);
    for (const holder of this.models.values()) {
      const fields = holder.holding(types);
      if (!fields.length || holder.schema.embedded) continue;
      const rows = this.rows(holder, {}).filter(({ doc }) => {
        const stored: Values = JSON.parse(doc);
        return fields.some((name) => [stored[name]].flat().some((one) => typeof one === oldForm));
      });
      const objects = this.read<Values>(holder, rows);
      for (const [index, row] of rows.entries()) {
        const held = Object.fromEntries(fields.map((name) => [name, objects[index]?.[name]]));
        this.replace(holder, row, held, 'new');
      }
    }
  }
}

export function storedVersion(sql: Sql): number {
  const [row] = sql.all<{ user_version: number }>('PRAGMA user_version');
  return row ? row.user_version - 1 : -1;
}

/**
 * Gets its tables with the first thing that is stored, since making them all takes a sixth of the time until the login
 * form is there. They come in one call: phones are slow to prepare hundreds of statements, and each runs only once.
 */
class NewDatabase extends Database {
  private hasTables = false;

  constructor(
    sql: Sql,
    private readonly version: Version,
  ) {
    super(sql, version.schema);
  }

  override write<T>(change: () => T): T {
    if (this.hasTables) return super.write(change);
    try {
      return super.write(() => {
        this.createTables();
        return change();
      });
    } catch (error) {
      this.hasTables = false;
      throw error;
    }
  }

  protected override find<Found>(sql: string, params?: readonly SqlValue[]): Found[] {
    return this.hasTables ? super.find(sql, params) : [];
  }

  private createTables() {
    const statements = Array.from(this.models.values())
      .filter(({ schema }) => !schema.embedded)
      .flatMap(({ name, schema }) => [
        createTable('main.', name),
        ...indexesOf('main.', schema).values(),
      ]);
    statements.push(`PRAGMA user_version = ${this.version.schemaVersion + 1}`);
    this.sql.define(statements.join(';'));
    this.hasTables = true;
  }
}

/** Makes a new database, moves one by a single version, or opens it as it is. */
export function openAt(sql: Sql, versions: readonly Version[], target: number): Database {
  const version = throwIfUndefined(versions[target], `There is no schema version ${target}`);
  const stored = storedVersion(sql);
  if (stored === -1) return new NewDatabase(sql, version);
  if (stored !== target) {
    const before = stored === target - 1 ? versions[stored] : undefined;
    if (!before || !version.migration) {
      throw new IllegalStateError(`No migration to schema version ${target}`);
    }
    new Migration(sql, before.schema, version).run(version.migration);
  }
  return new Database(sql, version.schema);
}
