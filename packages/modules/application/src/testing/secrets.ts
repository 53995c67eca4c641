import { inspect } from 'node:util';

import type { Database } from '@ql/persistence/database';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { analytics } from '@ql/platform/analytics/memory';
import { clipboard } from '@ql/platform/clipboard/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { links } from '@ql/platform/links/memory';
import { reporting } from '@ql/platform/reporting/memory';

const TOKEN = /eyJ[\w-]+\.eyJ[\w-]+/;

const whole = { depth: null, maxArrayLength: null, maxStringLength: null };

const storedMessages = (database: Database) =>
  database
    .objects(StoredSynchronisation, {
      where: { lastErrorMessage: { notNull: true } },
      distinct: 'lastErrorMessage',
    })
    .map(({ lastErrorMessage }) => lastErrorMessage);

/** Fails when anything that a phone has told anybody, or will, holds a password or a token. */
export function refuseToldSecrets(password: string, database: Database) {
  const { reports, breadcrumbs, scope } = reporting;
  const told = [
    reports,
    breadcrumbs,
    scope,
    analytics,
    alert.shown,
    clipboard.text,
    links.opened,
    storedMessages(database),
  ];
  for (const text of told.map((part) => inspect(part, whole))) {
    if (text.includes(password) || TOKEN.test(text)) throw new Error(`A secret got out: ${text}`);
  }
}
