import '@js-joda/locale_en-us';
import { DateTimeFormatter } from '@js-joda/core';
import { Locale } from '@js-joda/locale';

/** The names of months and days are loaded with the first one. */
export const formatterWithNames = (pattern: string) =>
  DateTimeFormatter.ofPattern(pattern).withLocale(Locale.US);
