import { IllegalArgumentError } from '@ql/core/errors';

import type { ObjectSchema, RecordClass } from './types';

export type Types = readonly (ObjectSchema | RecordClass<object>)[];

/** An object of any type, or what is stored of it. */
export type Values = Record<string, unknown>;

/** What a field of each plain type holds before anything was put into it. */
const plainTypes: Readonly<Record<string, string | number | boolean>> = {
  string: '',
  bool: false,
  int: 0,
  double: 0,
  float: 0,
};

export class Field {
  /** Without the marks of lists and optional values. */
  readonly type: string;
  readonly isList: boolean;
  readonly isObject: boolean;
  private readonly isOptional: boolean;

  constructor(
    private readonly owner: string,
    readonly name: string,
    private readonly storedType: string,
    /** Whether a row stays in the list when others are written to it. */
    readonly keepsRows: boolean,
  ) {
    this.type = storedType.replace(/\W+$/, '');
    this.isList = storedType.endsWith('[]');
    this.isObject = !(this.type in plainTypes);
    this.isOptional = this.isObject || storedType.includes('?');
  }

  /** Whether what was stored before fits still. */
  keeps(before: Field | undefined): boolean {
    return !!before && [before.storedType, `${before.storedType}?`].includes(this.storedType);
  }

  get initial(): unknown {
    if (this.isList) return [];
    return this.isOptional ? null : plainTypes[this.type];
  }

  /** The form in which a text, number or truth value is kept. */
  plain(value: unknown): unknown {
    const fits =
      value === null
        ? this.isOptional
        : typeof value === typeof plainTypes[this.type] &&
          (typeof value !== 'number' || Number.isFinite(value));
    if (!fits) {
      throw new IllegalArgumentError(
        `${this.owner}.${this.name} must be of type ${this.storedType}`,
      );
    }
    return typeof value === 'number' && this.type === 'float' ? Math.fround(value) : value;
  }
}

/** An object type as a database sees it. */
export class Model {
  readonly schema: ObjectSchema;
  private parsed: ReadonlyMap<string, Field> | undefined;

  constructor(private readonly type: ObjectSchema | RecordClass<object>) {
    this.schema = 'schema' in type ? type.schema : type;
  }

  get name() {
    return this.schema.name;
  }

  get fields(): ReadonlyMap<string, Field> {
    const codecs = 'schema' in this.type ? this.type.fields : undefined;
    return (this.parsed ??= parseFields(this.schema, codecs));
  }

  field(name: string): Field {
    const field = this.fields.get(name);
    if (!field) throw new IllegalArgumentError(`${this.name} has no field ${name}`);
    return field;
  }

  /** The name of the primary key. */
  get key(): string {
    if (!this.schema.primaryKey) throw new IllegalArgumentError(`${this.name} has no key`);
    return this.schema.primaryKey;
  }

  /** The names of the fields that hold objects of these types. */
  holding(types: readonly string[]): string[] {
    return [...this.fields.values()]
      .filter((field) => types.includes(field.type))
      .map((field) => field.name);
  }

  create(): Values {
    return ('schema' in this.type ? new this.type() : {}) as Values;
  }
}

export const modelsOf = (types: Types): ReadonlyMap<string, Model> =>
  new Map(types.map((type) => new Model(type)).map((model) => [model.name, model]));

function parseFields(
  { name: owner, properties }: ObjectSchema,
  codecs: RecordClass<object>['fields'] = {},
): ReadonlyMap<string, Field> {
  const fields = new Map<string, Field>();
  for (const [name, property] of Object.entries(properties)) {
    const type = typeof property === 'string' ? property : property.type;
    const isBackLink = type.includes('.');
    if (!isBackLink) fields.set(name, new Field(owner, name, type, !!codecs[name]?.keepsRows));
  }
  return fields;
}
