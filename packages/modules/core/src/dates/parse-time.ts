import { LocalDateTime, ZonedDateTime, ZoneId, ZoneOffset } from '@js-joda/core';

const FORM =
  /^(\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d)(?::(\d\d)(?:\.(\d{1,9}))?)?(Z|[+-]\d\d:\d\d)(?:\[(.+)\])?$/;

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

/** The date library needs some six times as long, which counts when ten years of records are loaded. */
export function parseTime(text: string): ZonedDateTime {
  const parts = FORM.exec(text);
  if (!parts) return ZonedDateTime.parse(text);
  const [, year, month, day, hour, minute, second = '0', fraction = '', offsetText = '', region] =
    parts;
  const time = LocalDateTime.of(
    Number(year),
    Number(month),
    Number(day),
    Number(hour),
    Number(minute),
    Number(second),
    Number(fraction.padEnd(9, '0')),
  );
  const offset = offsetOf(offsetText);
  return ZonedDateTime.ofInstant(time, offset, region ? zoneOf(region) : offset);
}
