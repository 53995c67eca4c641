import { next } from './next';
import { schemaVersion24 } from './version-24';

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
