import { Clock, Instant, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { Synchronisation, SyncItemType } from '@ql/domain/outbox';
import { expect, test } from 'vitest';

import { StoredNewProduct } from '../products';
import { afterRestart, reopened } from '../testing';
import { recordForPlatform, StoredSynchronisation } from '.';

const clock = Clock.fixed(Instant.parse('2024-03-05T09:30:00Z'), ZoneId.of('Europe/Paris'));
const now = ZonedDateTime.now(clock);

test('rows follow the highest one, in the order of the calls, and a failure leaves nothing', async () => {
  const sent = new Synchronisation(SyncItemType.Flare, 'old', now, { completed: now });
  const database = await reopened((database) => {
    database.create(StoredSynchronisation, StoredSynchronisation.from({ id: 7, item: sent }));
  });
  expect(() =>
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredNewProduct, { productId: 'p' });
      queue(SyncItemType.Measurement, 'm');
      throw new Error('no');
    }),
  ).toThrow('no');
  expect(database.objects(StoredNewProduct)).toEqual([]);

  recordForPlatform(database, clock, (queue) => {
    queue(SyncItemType.SharedFile, 'file');
    queue(SyncItemType.Message_Send, 'message');
  });
  const rows = database.objects(StoredSynchronisation).map((row) => row.toDomainObject());
  expect(rows).toEqual([
    { id: 7, item: sent },
    { id: 8, item: new Synchronisation(SyncItemType.SharedFile, 'file', now) },
    { id: 9, item: new Synchronisation(SyncItemType.Message_Send, 'message', now) },
  ]);
});

test('an item with its failures', async () => {
  const failed = (status: number | 'CONNECTION' | 'UNKNOWN') => ({
    attempted: now,
    status,
    message: `${status}`,
  });
  const item = new Synchronisation(SyncItemType.Diary_Started, 'diary', now)
    .addSyncResult(failed(404))
    .addSyncResult(failed(400))
    .addSyncResult(failed('CONNECTION'));
  const row = StoredSynchronisation.from({ id: 1, item });
  expect(row.statusCodeErrorCounts.map(({ statusCode }) => statusCode)).toEqual([400, 404]);
  expect(await afterRestart(StoredSynchronisation, { id: 1, item })).toEqual({ id: 1, item });
});

test('a row of a kind and with a time that nobody can read is given up after three attempts', async () => {
  const item = new Synchronisation(SyncItemType.Flare, 'h', now);
  const row = StoredSynchronisation.from({ id: 1, item });
  const database = await reopened((database) =>
    database.create(StoredSynchronisation, { ...row, itemType: 'Horoscope', whenCreated: 'today' }),
  );
  const attempt = () =>
    database.write(() => {
      const [row] = database.objects(StoredSynchronisation, { where: { abandoned: false } });
      if (!row) return;
      const item = row.toDomainObject().item.addSyncResult({ attempted: now, status: 'UNKNOWN' });
      database.update(row, StoredSynchronisation.from({ id: row.id, item }));
    });
  for (const _ of '1234') attempt();
  expect(database.objects(StoredSynchronisation)).toMatchObject([
    { itemType: 'Horoscope', abandoned: true, unknownErrorCount: 3, whenCreated: null },
  ]);
});
