import { ensureIsError } from '@ql/core/errors';
import { readable, reportError, reportThrown } from '@ql/core/reporting';
import type { ProgrammeProductOption } from '@ql/domain/products';
import {
  ensureProgrammePlanHasUniqueTaskIds,
  getRegisteredProgrammePlanFactories,
  type ProgrammePlan,
} from '@ql/domain/programmes';
import type { Database } from '@ql/persistence/database';
import { StoredProgrammePlan } from '@ql/persistence/programmes';
import { mapBy } from '@ql/state/kit';

/** Stores the plans that are new. The others stay as they are: only a migration changes them. */
export function storeNewPlans(database: Database) {
  const rows = getRegisteredProgrammePlanFactories()
    .filter(({ programmePlanId }) => !database.has(StoredProgrammePlan, programmePlanId))
    .flatMap(({ programmePlanId, createPlan }) => {
      try {
        return StoredProgrammePlan.from(ensureProgrammePlanHasUniqueTaskIds(createPlan()));
      } catch (error) {
        reportError(ensureIsError(error), { programmePlanId });
        return [];
      }
    });
  if (rows.length === 0) return;
  try {
    database.write(() => rows.forEach((row) => database.create(StoredProgrammePlan, row)));
  } catch (error) {
    reportThrown(error);
  }
}

/** A plan that has left the catalogue goes on where it was started, and is no longer offered. */
export function assignedPlans(
  database: Database,
  options: readonly ProgrammeProductOption[],
): readonly ProgrammePlan[] {
  const where = { id: { in: options.map(({ id }) => id) } };
  const stored = mapBy(database.objects(StoredProgrammePlan, { where }), ({ id }) => id);
  const rows = getRegisteredProgrammePlanFactories().flatMap(
    ({ programmePlanId }) => stored.get(programmePlanId) ?? [],
  );
  const unknown = options.filter(({ id }) => !rows.some((row) => row.id === id));
  if (unknown.length > 0) {
    const ids = unknown.map(({ id }) => id).join(',');
    console.log(
      `❓ Cannot make programme(s) with ids: [${ids}] available as they are not saved in the database.`,
    );
  }
  return readable(rows, (row) => row.toDomainObject());
}
