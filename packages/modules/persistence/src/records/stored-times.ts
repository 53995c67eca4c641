import { LocalDateTime, ZonedDateTime, ZoneId, ZoneOffset } from '@ql/core/dates';

const STORED =
  /^(\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d)(?::(\d\d)(?:\.(\d{1,9}))?)?(Z|[+-]\d\d:\d\d)(?:\[(.+)\])?$/;

const offsets = new Map<string, ZoneOffset>();
const zones = new Map<string, ZoneId>();

function remembered<Value>(
  values: Map<string, Value>,
  text: string,
  parse: (text: string) => Value,
) {
  const value = values.get(text) ?? parse(text);
  values.set(text, value);
  return value;
}

/** The date library needs some six times as long, which counts when ten years of records are loaded. */
export function parseStoredTime(text: string): ZonedDateTime {
  const parts = STORED.exec(text);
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
  const offset = remembered(offsets, offsetText, (text) => ZoneOffset.of(text));
  const zone = region ? remembered(zones, region, (text) => ZoneId.of(text)) : offset;
  return ZonedDateTime.ofInstant(time, offset, zone);
}
