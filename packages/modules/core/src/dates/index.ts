import './zones';

export * from '@js-joda/core';
export { formatterWithNames } from './formatter';
export { parseLocalDateTime, parseTime } from './parse-time';
export { PhoneClock } from './phone-clock';
export { mondayOf } from './weeks';
