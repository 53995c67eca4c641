import { ensureIsError } from '../errors';
import { reportError } from './report-error';

const reported = new Set<string>();

/** For what fails again at every look: each cause is told once. */
export function reportOnce(thrown: unknown) {
  const error = ensureIsError(thrown);
  const cause = String(error);
  if (!reported.has(cause)) reportError(error);
  reported.add(cause);
}

/** What can be read. One damaged record must not hide the others. */
export const readable = <Item, Value>(items: readonly Item[], read: (item: Item) => Value) =>
  items.flatMap((item): readonly Value[] => {
    try {
      return [read(item)];
    } catch (error) {
      reportOnce(error);
      return [];
    }
  });

/** One that can't be read counts as not there. */
export const ifReadable = <Item, Value>(
  item: Item | undefined,
  read: (item: Item) => Value,
): Value | undefined => (item === undefined ? undefined : readable([item], read)[0]);
