import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';

import type { Migration } from '../database/migration';
import type { Query } from '../database/types';

// What many versions do. Later versions rely on what these steps store, so it never changes.

type Where<Stored> = Query<Stored>['where'];
type Values = Readonly<Record<string, unknown>>;
type Texts = Readonly<Record<string, string>>;

export function setAll(now: Migration, type: string, values: Values, where: Where<Values> = {}) {
  for (const object of now.objects(type, { where })) now.update(object, values);
}

/** An optional text without the white space around it, or null where nothing is left. */
export function trimAll(now: Migration, type: string, field: string) {
  for (const object of now.objects<Record<string, string | null>>(type)) {
    const trimmed = object[field]?.trim() || null;
    if (trimmed !== object[field]) now.update(object, { [field]: trimmed });
  }
}

/** Changes what a text field says as JSON. A damaged one stays as it is. */
export function changeJson<Json>(
  now: Migration,
  type: string,
  field: string,
  change: (json: Json, holder: Texts) => unknown,
  where?: Where<Texts>,
) {
  for (const holder of now.objects<Texts>(type, { where })) {
    const json = ifReadable(holder[field] ?? '', (text): Json => JSON.parse(text));
    if (json === undefined) continue;
    now.update(holder, { [field]: JSON.stringify(change(json, holder)) });
  }
}

export const changeProductOptions = <Options extends object>(
  now: Migration,
  change: (options: Options) => object,
) => changeJson(now, 'RealmProductOptions', 'json', change);

interface Part<Task> {
  readonly tasks?: readonly Task[];
}

/** Changes the tasks of all stored programme plans that fit. */
export const changeTasks = <Task>(
  now: Migration,
  change: (task: Task) => object,
  where?: Where<Texts>,
) =>
  changeJson(
    now,
    'RealmProgrammePlan',
    'parts',
    (parts: readonly Part<Task>[]) =>
      parts.map((part) => ({ ...part, tasks: part.tasks?.map(change) })),
    where,
  );

export const currentTime = () => ZonedDateTime.now(boundClock()).toString();

interface QueuedItem {
  readonly itemType: string;
  readonly localId: string;
  /** From version 25. */
  readonly whenCreated?: string;
}

/** Adds a row at the end of the outbox. */
export function queue(now: Migration, item: QueuedItem) {
  const [last] = now.objects<{ id: number }>('RealmSynchronisation', {
    orderBy: 'id',
    descending: true,
    limit: 1,
  });
  now.create('RealmSynchronisation', {
    ...item,
    id: (last?.id ?? 0) + 1,
    synced: false,
    abandoned: false,
    connectionErrorCount: 0,
    unknownErrorCount: 0,
  });
}

/** What the migrations read of it. Not every version has all of these fields. */
export interface OutboxRow {
  readonly itemType: string;
  readonly localId: string;
  readonly synced: boolean;
  readonly abandoned: boolean;
  readonly unknownErrorCount: number;
  readonly badRequestErrorCount: number;
  readonly statusCodeErrorCounts: { readonly statusCode: number; readonly count: number }[];
}

/** Gives outbox rows all their attempts again. */
export function forgetFailures(now: Migration, where: Where<OutboxRow> = {}) {
  for (const row of now.objects<OutboxRow>('RealmSynchronisation', { where })) {
    const { abandoned, unknownErrorCount, statusCodeErrorCounts: counts } = row;
    if (!abandoned && !unknownErrorCount && !counts.length) continue;
    now.delete(counts);
    now.update(row, { abandoned: false, unknownErrorCount: 0, statusCodeErrorCounts: [] });
  }
}

/** Sets to 0 how often outbox rows failed with one status, and other values of these rows. */
export function forgetStatus(
  now: Migration,
  statusCode: number,
  values: Values,
  where: Where<OutboxRow> = {},
) {
  const query = { where: { statusCode }, limit: 1 };
  // Few phones have any, and many have thousands of rows.
  if (!now.objects('RealmStatusCodeErrorCount', query).length) return;
  for (const row of now.objects<OutboxRow>('RealmSynchronisation', { where })) {
    const counts = row.statusCodeErrorCounts.filter((each) => each.statusCode === statusCode);
    for (const count of counts) now.update(count, { count: 0 });
    if (counts.length) now.update(row, values);
  }
}

/** Forgets errors without a status of rows that had at least so many. */
export const forgetUnknownErrors = (now: Migration, from: number) =>
  setAll(
    now,
    'RealmSynchronisation',
    { unknownErrorCount: 0, lastErrorMessage: null },
    { synced: false, unknownErrorCount: { from } },
  );
