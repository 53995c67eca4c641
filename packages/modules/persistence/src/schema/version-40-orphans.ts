import { random } from '@ql/platform/random';
import { reporting } from '@ql/platform/reporting';

import type { View } from '../database/database';
import type { Migration } from '../database/migration';
import { currentTime, queue } from './steps';

// Objects that nothing links to can't be embedded. They are set aside, and the clinic's platform is told.

interface Carer {
  readonly personId: string;
}

function orphanedCarers(old: View): readonly Carer[] {
  const users = old.objects<{ carers: readonly Carer[] }>('RealmUser');
  const linked = users.flatMap(({ carers }) => carers).map(({ personId }) => personId);
  return old.unlinked<Carer>('RealmCarer').filter(({ personId }) => !linked.includes(personId));
}

export function keepOrphans(old: View, now: Migration) {
  const orphans: Readonly<Record<string, readonly object[]>> = {
    Schema040OrphanedFlareAffectedJoint: old.unlinked('RealmFlareAffectedJoint'),
    Schema040OrphanedMessageAttachment: old.unlinked('RealmMessageAttachment'),
    Schema040OrphanedStatusCodeErrorCount: old.unlinked('RealmStatusCodeErrorCount'),
    Schema040OrphanedCarers: orphanedCarers(old),
  };
  for (const [type, objects] of Object.entries(orphans)) {
    for (const object of objects) now.create(type, { ...object });
  }
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const inOrder = (_: string, value: unknown) =>
  isRecord(value)
    ? Object.fromEntries(Object.entries(value).toSorted(([a], [b]) => (a < b ? -1 : 1)))
    : value;

export function reportOrphans(now: Migration) {
  const orphanedFlareAffectedJoints = now.objects('Schema040OrphanedFlareAffectedJoint');
  const orphanedMessageAttachments = now.objects('Schema040OrphanedMessageAttachment');
  const orphanedCarers = now.objects('Schema040OrphanedCarers');
  const counts = {
    orphanedFlareAffectedJointsCount: orphanedFlareAffectedJoints.length,
    orphanedMessageAttachmentsCount: orphanedMessageAttachments.length,
    orphanedCarersCount: orphanedCarers.length,
  };
  if (Object.values(counts).every((count) => count === 0)) return;
  const data = {
    allFlares: now.objects('RealmFlare'),
    allMessages: now.objects('RealmMessage'),
    draftMessages: now.objects('RealmDraftMessageToClinic'),
    orphanedCarers,
    orphanedFlareAffectedJoints,
    orphanedMessageAttachments,
    users: now.objects('RealmUser'),
  };
  const id = random.uuid();
  const whenCreated = currentTime();
  now.create('RealmAppReport', {
    id,
    type: 'Orphaned objects found during schema 040 migration',
    whenCreated,
    data: JSON.stringify(data, inOrder),
  });
  queue(now, { itemType: 'Common_AppReport', localId: id, whenCreated });
  reporting.captureException(new Error('Schema 040 orphaned objects AppReport created'), {
    tags: {},
    contexts: { 'Orphaned objects info': { appReportId: id, ...counts } },
  });
}
