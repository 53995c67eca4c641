import { ensureIsError } from '@ql/core/errors';
import { ifReadable, readable, reportError, reportThrown } from '@ql/core/reporting';
import type { ProgrammeProductOption } from '@ql/domain/products';
import {
  ensureProgrammePlanHasUniqueTaskIds,
  getRegisteredProgrammePlanFactories,
  type ProgrammePlan,
} from '@ql/domain/programmes';
import type { Database } from '@ql/persistence/database';
import { StoredProgrammePlan } from '@ql/persistence/programmes';
import { mapBy } from '@ql/state/kit';

/** Stores the plans of the catalogue that are wanted, and says whether there were any. */
function storePlans(database: Database, isWanted: (planId: string) => boolean): boolean {
  const rows = getRegisteredProgrammePlanFactories()
    .filter(({ programmePlanId }) => isWanted(programmePlanId))
    .flatMap(({ programmePlanId, createPlan }) => {
      try {
        return StoredProgrammePlan.from(ensureProgrammePlanHasUniqueTaskIds(createPlan()));
      } catch (error) {
        reportError(ensureIsError(error), { programmePlanId });
        return [];
      }
    });
  if (rows.length === 0) return false;
  try {
    database.write(() =>
      rows.forEach((row) => database.create(StoredProgrammePlan, row, 'update')),
    );
    return true;
  } catch (error) {
    reportThrown(error);
    return false;
  }
}

/** The others stay as they are: only a migration changes them. */
export const storeNewPlans = (database: Database) =>
  storePlans(database, (planId) => !database.has(StoredProgrammePlan, planId));

/** Reads rows that need plans. Where one can't be read, its plan may be the reason, and is made anew. */
export function readWithPlans<Row, Value>(
  database: Database,
  rows: () => readonly Row[],
  read: (row: Row) => Value,
): readonly Value[] {
  const found = rows();
  const values = readable(found, read);
  if (values.length === found.length) return values;
  const isDamaged = (planId: string) => {
    const stored = database.object(StoredProgrammePlan, planId);
    return !!stored && !ifReadable(stored, (row) => row.toDomainObject());
  };
  return storePlans(database, isDamaged) ? readable(rows(), read) : values;
}

/** A plan that has left the catalogue goes on where it was started, and is no longer offered. */
export function assignedPlans(
  database: Database,
  options: readonly ProgrammeProductOption[],
): readonly ProgrammePlan[] {
  const where = { id: { in: options.map(({ id }) => id) } };
  function storedPlans() {
    const stored = mapBy(database.objects(StoredProgrammePlan, { where }), ({ id }) => id);
    return getRegisteredProgrammePlanFactories().flatMap(
      ({ programmePlanId }) => stored.get(programmePlanId) ?? [],
    );
  }
  const rows = storedPlans();
  const unknown = options.filter(({ id }) => !rows.some((row) => row.id === id));
  if (unknown.length > 0) {
    const ids = unknown.map(({ id }) => id).join(',');
    console.log(
      `❓ Cannot make programme(s) with ids: [${ids}] available as they are not saved in the database.`,
    );
  }
  return readWithPlans(database, storedPlans, (row) => row.toDomainObject());
}
