// The forms in which texts arrive.
import * as v from 'valibot';

const DATE = String.raw`\d{4}-\d\d-\d\d`;
const MINUTES = String.raw`\d\d:\d\d`;
const FRACTION = String.raw`(?:\.\d{1,9})?`;
// Seconds only where they are not zero.
const SHORT_TIME = `${MINUTES}(?!:00(?!\\.))(?::\\d\\d${FRACTION})?`;
const FULL_TIME = `${MINUTES}:\\d\\d${FRACTION}`;

const form = (name: string, pattern: string) =>
  v.pipe(v.string(), v.regex(new RegExp(`^${pattern}$`), `is no ${name}`));

export const text = v.pipe(v.string(), v.nonEmpty('is empty'));
export const date = form('date', DATE);
export const timeOfDay = form('time of day', MINUTES);
export const utcInstant = form('UTC instant with its seconds', `${DATE}T${FULL_TIME}Z`);
export const utcShort = form('short UTC time', `${DATE}T${SHORT_TIME}Z`);
export const localDateTime = form('local date and time', `${DATE}T${SHORT_TIME}`);
export const fullLocalDateTime = form(
  'local date and time with its seconds',
  `${DATE}T${FULL_TIME}`,
);
export const zonedDateTime = form(
  'date and time with an offset',
  String.raw`${DATE}T${MINUTES}(?::\d\d(?:\.\d+)?)?(?:Z|[+-]\d\d:\d\d)(?:\[[\w/+-]+\])?`,
);

export const answers = v.record(v.string(), v.unknown());
