import type { LocalDate, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { groupBy } from '@ql/state/kit';

type DateValue = LocalDate | LocalDateTime | ZonedDateTime;

/**
 * The sections of a list, by month unless the label says otherwise: a pattern, or a function of the
 * date. Sections come in the order in which their labels first occur.
 */
export function createSectionListDataGroupedByDay<
  Property extends string,
  Item extends { readonly [Name in Property]: DateValue },
>(
  items: readonly Item[],
  property: Property,
  label: string | ((date: Item[Property]) => string) = StandardDateFormat.LongMonthWithYear,
) {
  const labelOf = ({ [property]: date }: Item) =>
    typeof label === 'string' ? formatDate(date, label) : label(date);
  return Array.from(groupBy(items, labelOf), ([title, data]) => ({ title, data }));
}
