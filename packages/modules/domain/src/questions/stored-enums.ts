import type { EnumValue } from '@ql/core/enumerations';

import { refuse } from './refuse';

export interface Enumeration<Member extends EnumValue = EnumValue> {
  readonly values: readonly Member[];
  byPropName(name: string): Member | undefined;
}

export interface EnumTypeStoredValue {
  readonly customType: string;
  /** The name of a member, or the names of several with commas between them. */
  readonly value: string;
}

export interface EnumValueMapper {
  readonly customTypeName: string;
  values(): readonly EnumValue[];
  createStoredValue(value: EnumValue | readonly EnumValue[]): EnumTypeStoredValue;
  restore(
    stored: EnumTypeStoredValue,
    isList: boolean,
  ): EnumValue | readonly EnumValue[] | undefined;
}

/** The name under which answers are stored never changes. */
export function createEnumValueMapper(
  enumeration: Enumeration,
  customTypeName: string,
): EnumValueMapper {
  const mapper = `EnumValueMapper<${customTypeName}>`;

  const member = (name: string): EnumValue =>
    enumeration.byPropName(name) ??
    refuse(`Unknown value when restoring enum value ${name} in ${mapper}`);

  return {
    customTypeName,
    values: () => enumeration.values,
    createStoredValue: (value) => ({
      customType: customTypeName,
      value: [value]
        .flat()
        .map(({ propName }) => propName)
        .join(','),
    }),
    restore({ customType, value }, isList) {
      if (customType !== customTypeName) {
        refuse(`Unsupported storedValue.customType: ${customType} in ${mapper}`);
      }
      const members = value === '' ? [] : value.split(',').map(member);
      return isList ? members : members[0];
    },
  };
}
