import { getCalendars, getLocales } from 'expo-localization';

export const locale = {
  locales: () => getLocales().map(({ languageTag }) => languageTag),
  country: () => getLocales()[0].regionCode ?? undefined,
  decimalSign: () => getLocales()[0].decimalSeparator ?? '.',
  timeZone: () => getCalendars()[0].timeZone ?? undefined,
};
