import '@js-joda/locale_en-us';

export * from '@js-joda/core';
export { Locale } from '@js-joda/locale';
export { mondayOf } from './weeks';
export { deviceZone } from './zones';
