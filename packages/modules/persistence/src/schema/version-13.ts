import { next } from './next';
import { schemaVersion12 } from './version-12';

export const schemaVersion13 = next(schemaVersion12, {
  realmPatient: {
    add: { acknowledgedSendMessageNotice: 'string?', whenDischarged: 'string?' },
    remove: ['status'],
  },
  realmMessage: { add: { sentBy: 'string?', type: 'string' } },
  realmDraftMessageToClinic: {
    name: 'RealmDraftMessageToClinic',
    properties: { subject: 'string?', body: 'string?' },
  },
  realmSynchronisation: { add: { notFoundErrorCount: 'int' } },
});
