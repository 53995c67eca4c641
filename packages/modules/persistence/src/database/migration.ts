import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { Sql, SqlValue } from '@ql/platform/database';

import { Database, View } from './database';
import { type Model, modelsOf, type Types, type Values } from './model';
import { createTable, indexesOf } from './tables';

export interface Version {
  readonly schema: Types;
  readonly schemaVersion: number;
  /** Types that become embedded: every holder gets a copy of its own, and what nothing holds goes. */
  readonly resolveEmbeddedConstraints?: boolean;
  readonly migration?: (old: View, now: Migration) => void;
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
  run(migration?: Version['migration']) {
    const changed = [...this.models.values()].filter(
      ({ name, schema }) => this.before.get(name)?.schema !== schema,
    );
    const embedded = changed.filter(({ schema }) => schema.embedded);
    const separate = changed.filter(({ schema }) => !schema.embedded);
    this.write(() => {
      for (const model of separate) this.reshape(model);
      this.storeAgain(separate.filter(({ name }) => this.before.get(name)?.schema.embedded));
      migration?.(new View(this.sql, this.oldTypes), this);
      if (this.version.resolveEmbeddedConstraints) this.embed(embedded);
      for (const { schema } of separate) this.runAll(indexesOf('main.', schema).values());
      for (const name of this.copied) this.sql.run(`DROP TABLE temp."${name}"`);
      this.sql.run(`PRAGMA user_version = ${this.version.schemaVersion + 1}`);
    });
  }

  protected override change(model: Model, sql: string, params: readonly SqlValue[]): number {
    this.copyForOldView(model.name);
    return super.change(model, sql, params);
  }

  /** Before the first change of a table; a name without a prefix finds the copy first. */
  private copyForOldView(name: string) {
    const schema = this.before.get(name)?.schema;
    if (!schema || schema.embedded || this.copied.has(name)) return;
    this.copied.add(name);
    this.runAll([createTable('temp.', name), ...indexesOf('temp.', schema).values()]);
    this.sql.run(`INSERT INTO temp."${name}" SELECT id, doc FROM main."${name}"`);
  }

  private runAll(statements: Iterable<string>) {
    for (const sql of statements) this.sql.run(sql);
  }

  private reshape(model: Model) {
    const before = this.before.get(model.name);
    if (!before || before.schema.embedded) {
      this.sql.run(createTable('main.', model.name));
      return;
    }
    const indexes = indexesOf('main.', model.schema);
    for (const [name, sql] of indexesOf('main.', before.schema)) {
      if (indexes.get(name) !== sql) this.sql.run(`DROP INDEX ${name}`);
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
    this.storeAgain(models);
    for (const { name } of models) this.sql.run(`DROP TABLE IF EXISTS main."${name}"`);
  }

  /** Stores objects of these types anew in all that hold them: as rows, or embedded as copies in place. */
  private storeAgain(models: readonly Model[]) {
    const types = models.map(({ name }) => name);
    for (const holder of this.models.values()) {
      const fields = holder.holding(types);
      if (!fields.length || holder.schema.embedded) continue;
      for (const object of this.objects<Values>(holder.name)) {
        const held = Object.fromEntries(fields.map((name) => [name, object[name]]));
        this.revise(object, held, 'new');
      }
    }
  }
}

export function storedVersion(sql: Sql): number {
  const [row] = sql.all<{ user_version: number }>('PRAGMA user_version');
  return row ? row.user_version - 1 : -1;
}

/** Makes a new database, moves one by a single version, or opens it as it is. */
export function openAt(sql: Sql, versions: readonly Version[], target: number): Database {
  const version = throwIfUndefined(versions[target], `There is no schema version ${target}`);
  const stored = storedVersion(sql);
  if (stored === -1) {
    new Migration(sql, [], version).run();
  } else if (stored !== target) {
    const before = stored === target - 1 ? versions[stored] : undefined;
    if (!before || !version.migration) {
      throw new IllegalStateError(`No migration to schema version ${target}`);
    }
    new Migration(sql, before.schema, version).run(version.migration);
  }
  return new Database(sql, version.schema);
}
