/** A member of an enumeration: shown by its description, compared by identity, stored by its name. */
export class EnumValue {
  readonly propName: string = '';

  constructor(readonly description: string) {}

  toString(): string {
    return this.propName;
  }
}

export type Enum<Members extends Readonly<Record<string, EnumValue>>> = Readonly<Members> & {
  readonly enumName: string;
  readonly values: readonly Members[keyof Members][];
  byPropName(name: string): Members[keyof Members] | undefined;
};

export type MemberOf<E extends { readonly values: readonly unknown[] }> = E['values'][number];

export function createEnum<const Members extends Readonly<Record<string, EnumValue>>>(
  enumName: string,
  members: Members,
): Enum<Members> {
  const byName = new Map(Object.entries(members)) as Map<string, Members[keyof Members]>;
  for (const [name, member] of byName) Object.assign(member, { propName: name });
  return {
    ...members,
    enumName,
    values: [...byName.values()],
    byPropName: (name) => byName.get(name),
  };
}
