import '@js-joda/locale_en-us';

export * from '@js-joda/core';
export { Locale } from '@js-joda/locale';
export { deviceZone } from './zones';
