import { readable } from '@ql/core/reporting';
import type { MatchedMedicinalProductAlias } from '@ql/domain/medication';
import type { Database } from '@ql/persistence/database';
import { StoredMedicinalProductAlias } from '@ql/persistence/medication';
import { random } from '@ql/platform/random';
import type { MedicationSearch } from '@ql/state/medication';

const MOST_RESULTS = 30;

/** One blank between words, none around them. */
export const normaliseSearchTerm = (text: string) => text.trim().replace(/\s+/g, ' ');

/** Names that begin with the first word come before those that only hold it. */
export function searchProducts(database: Database, text: string): MedicationSearch {
  const searchTerm = normaliseSearchTerm(text);
  if (!searchTerm) return { results: [], searchTerm };
  const [first = '', ...others] = searchTerm.split(' ');
  const rest = others.map((word) => ({ contains: word }));

  const find = (condition: { beginsWith: string } | { contains: string }) =>
    readable(
      database.objects(StoredMedicinalProductAlias, {
        where: { name: [condition, ...rest] },
        distinct: 'name',
        orderBy: 'name',
        limit: MOST_RESULTS,
      }),
      (row): MatchedMedicinalProductAlias => ({ ...row.toDomainObject(), id: random.uuid() }),
    );

  const beginning = find({ beginsWith: first });
  const found = new Set(beginning.map(({ medicinalProduct }) => medicinalProduct.id));
  const containing = find({ contains: first }).filter(
    ({ medicinalProduct }) => !found.has(medicinalProduct.id),
  );
  return { results: [...beginning, ...containing], searchTerm };
}
