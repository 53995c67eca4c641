import { random } from '@ql/platform/random';

import type { View } from '../database/database';
import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions, forgetFailures, type OutboxRow, setAll } from './steps';
import { schemaVersion24 } from './version-24';
import plans from './version-25-plans.json';

export const schemaVersion25 = next(schemaVersion24, {
  realmMessage: {
    add: {
      whenUserFirstOpened: 'string?',
      senderType: 'string',
      senderName: 'string',
      senderPersonId: 'string?',
    },
    remove: ['notification', 'sentBy', 'whenFirstOpened', 'type'],
  },
  realmSynchronisation: { add: { whenCreated: 'string?' } },
  realmUser: { add: { oneSignalExternalUserIdHash: 'string?' } },
  realmContentIdentity: {
    name: 'RealmContentIdentity',
    embedded: true,
    properties: {
      locationUrl: { type: 'string', indexed: true },
      title: 'string',
      subtitle: 'string?',
    },
  },
  realmBookmark: {
    name: 'RealmBookmark',
    properties: {
      whenCreated: 'string',
      contentIdentity: 'RealmContentIdentity',
      packageVersionWhenBookmarked: 'int',
    },
  },
});

function tellCarers(old: View, now: Migration) {
  const [product] = old.objects<{ id: string }>('RealmProduct', { limit: 1 });
  if (!product) return;
  const carers = ['qlhpp', 'qldemo'].includes(product.id);
  changeProductOptions(now, (options) => ({ ...options, carers }));
}

interface User {
  readonly personId: string;
  readonly personName: string;
}

interface Message {
  readonly id: string;
  readonly type: string;
  readonly sentBy: string | null;
  readonly whenFirstOpened: string | null;
}

function tellSenders(old: View, now: Migration) {
  const [user] = old.objects<User>('RealmUser', { limit: 1 });
  const patient = {
    senderType: 'Patient',
    senderName: user?.personName ?? 'You',
    senderPersonId: user?.personId ?? null,
  };
  const messages = old.objects<Message>('RealmMessage');
  for (const message of messages) {
    const staff = { senderType: 'StaffMember', senderName: message.sentBy ?? '' };
    now.update(message, {
      whenUserFirstOpened: message.whenFirstOpened,
      ...(message.type === 'ToClinic' ? patient : staff),
    });
  }

  const opened = new Map(messages.map(({ id, whenFirstOpened }) => [id, whenFirstOpened]));
  const where = { itemType: 'Message_WhenFirstOpened' };
  for (const row of now.objects<OutboxRow>('RealmSynchronisation', { where })) {
    const whenCreated = opened.get(row.localId);
    // The platform takes no news without it.
    if (whenCreated) now.update(row, { itemType: 'Message_Opened', whenCreated });
    else now.delete(row);
  }
  const toClinic = { itemType: 'MessageToClinic' };
  setAll(now, 'RealmSynchronisation', { itemType: 'Message_Send' }, toClinic);
  const aboutMessages = { type: 'Message', route: 'Internal' };
  now.delete(now.objects('RealmNotification', { where: aboutMessages }));
}

export const schemaVersion25MigrationFunction: MigrationFunction = (old, now) => {
  tellCarers(old, now);
  tellSenders(old, now);
  forgetFailures(now);
  now.delete(now.objects('RealmPackage'));
  now.delete(now.objects('RealmAssessmentRelatedArticle'));
  for (const [id, parts] of Object.entries(plans)) {
    setAll(now, 'RealmProgrammePlan', { parts }, { id });
  }
  const where = { itemType: 'SyncVerification' };
  for (const row of now.objects('RealmSynchronisation', { where })) {
    now.update(row, { localId: random.uuid() });
  }
};
