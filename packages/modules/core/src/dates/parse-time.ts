import { LocalDateTime, ZonedDateTime, ZoneId, ZoneOffset } from '@js-joda/core';

// The date library needs some six times as long, which counts when years of records are loaded. It gets what has
// another form.

const LOCAL = String.raw`(\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d)(?::(\d\d)(?:\.(\d{1,9}))?)?`;
const LOCAL_FORM = new RegExp(`^${LOCAL}$`);
const ZONED_FORM = new RegExp(String.raw`^${LOCAL}(Z|[+-]\d\d:\d\d)(?:\[(.+)\])?$`);

function localTimeOf(parts: readonly (string | undefined)[]): LocalDateTime {
  const [, year, month, day, hour, minute, second = '0', fraction = ''] = parts;
  return LocalDateTime.of(
    Number(year),
    Number(month),
    Number(day),
    Number(hour),
    Number(minute),
    Number(second),
    Number(fraction.padEnd(9, '0')),
  );
}

function remembering<Value extends object>(parse: (text: string) => Value) {
  const values = new Map<string, Value>();
  return (text: string): Value => {
    let value = values.get(text);
    if (!value) values.set(text, (value = parse(text)));
    return value;
  };
}

const offsetOf = remembering((text) => ZoneOffset.of(text));
const zoneOf = remembering((text) => ZoneId.of(text));

export function parseLocalDateTime(text: string): LocalDateTime {
  const parts = LOCAL_FORM.exec(text);
  return parts ? localTimeOf(parts) : LocalDateTime.parse(text);
}

export function parseTime(text: string): ZonedDateTime {
  const parts = ZONED_FORM.exec(text);
  if (!parts) return ZonedDateTime.parse(text);
  const [offsetText = '', region] = parts.slice(8);
  const offset = offsetOf(offsetText);
  return ZonedDateTime.ofInstant(localTimeOf(parts), offset, region ? zoneOf(region) : offset);
}
