// What database.test.ts uses in a browser's page.
import { openAt } from '@ql/persistence/database';
import { databaseSaved, deleteDatabase, openEngine } from '@ql/platform/database';
import { keyStore } from '@ql/platform/key-store';

import { databaseCases } from '../packages/modules/persistence/src/database/cases';

const notes = [{ schemaVersion: 0, schema: [{ name: 'Note', properties: { text: 'string' } }] }];

const tools = {
  databaseCases,
  databaseSaved,
  deleteDatabase,
  keyStore,
  openEngine,
  openNotes: async () => openAt(await openEngine('notes'), notes, 0),
};

declare global {
  interface Window {
    tools: typeof tools;
  }
}

window.tools = tools;
