import '@js-joda/locale_en-us';
import './zones';

export * from '@js-joda/core';
export { Locale } from '@js-joda/locale';
export { parseTime } from './parse-time';
export { PhoneClock } from './phone-clock';
export { mondayOf } from './weeks';
