const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const MONTH = 30.44 * DAY;
const YEAR = 365.25 * DAY;

// The first row whose limit is above the distance gives the words.
const PHRASES: readonly { below: number; one?: string; many?: string; unit: number }[] = [
  { below: 45 * SECOND, one: 'a few seconds', unit: SECOND },
  { below: 90 * SECOND, one: 'a minute', unit: MINUTE },
  { below: 45 * MINUTE, many: 'minutes', unit: MINUTE },
  { below: 90 * MINUTE, one: 'an hour', unit: HOUR },
  { below: 22 * HOUR, many: 'hours', unit: HOUR },
  { below: 36 * HOUR, one: 'a day', unit: DAY },
  { below: 26 * DAY, many: 'days', unit: DAY },
  { below: 46 * DAY, one: 'a month', unit: MONTH },
  { below: 320 * DAY, many: 'months', unit: MONTH },
  { below: 548 * DAY, one: 'a year', unit: YEAR },
  { below: Infinity, many: 'years', unit: YEAR },
];

export function relativePhrase(milliseconds: number, { affix }: { affix: boolean }): string {
  const distance = Math.abs(milliseconds);
  const row = PHRASES.find(({ below }) => distance < below);
  const phrase = row?.one ?? `${Math.round(distance / (row?.unit ?? YEAR))} ${row?.many}`;
  if (!affix) return phrase;
  return milliseconds > 0 ? `in ${phrase}` : `${phrase} ago`;
}
