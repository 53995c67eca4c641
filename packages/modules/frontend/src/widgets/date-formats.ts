/** Patterns from before the standard ones. */
export const DeprecatedDateFormat = {
  TwentyFourHourTime: 'HH:mm',
  ShortDateWithCommaBeforeYearAndLeadingZeroForDay: 'dd MMM, yyyy',
  ShortDateWithYearAndLeadingZeroForDay: 'dd MMM yyyy',
  ShortDateWithDayAndCommaBeforeYear: 'eee, d MMM yyyy',
  ShortDateAmericanStyle: 'MMM d',
  ShortDateWithLeadingZeroForDayAndShortDayNameAndAmPm: 'eee dd MMM - a',
  LongDateWithLeadingZeroForDay: 'dd MMMM',
  LongDateWithYearAndLeadingZeroForDay: 'dd MMMM yyyy',
  LongDateWithLeadingZeroForDayAndCommaBeforeYear: 'dd MMMM, yyyy',
  LongDateWithLeadingZeroForDayAndCommaBeforeYearAmericanStyle: 'MMMM dd, yyyy',
  LongDateWithTwentyFourHourTimeAndLeadingZeroForDayAndCommasBeforeYearAndDate:
    'HH:mm, dd MMMM, yyyy',
  ShortDayOfMonthNumber: 'd',
  ShortMonthName: 'MMM',
  LongMonthName: 'MMMM',
  AmPm: 'a',
  LongDayWithAmPm: 'eeee - a',
  HourAndAmPm: 'ha',
  HourOnly: 'h',
} as const;
