import { reportThrown } from '@ql/core/reporting';
import { QuarroJWT, type Credentials } from '@ql/domain/sign-in';
import { keyStore } from '@ql/platform/key-store';

import type { View } from '../database/database';
import { mapped, optional, readSingleRow, text } from '../records';

export class StoredQuarroJWT extends mapped<QuarroJWT>()(
  'realmQuarroJWT',
  { value: text },
  {
    store: ({ stringValue }) => ({ value: stringValue }),
    restore: ({ value }) => new QuarroJWT(value),
  },
) {}

const PASSWORD_ITEM = 'credentialsPassword';

/** The row keeps the name alone; only databases of earlier versions hold a password in it. */
export class StoredCredentials extends mapped<Credentials>()(
  'realmCredentials',
  { username: text, password: optional(text) },
  {
    store: ({ username }) => ({ username, password: undefined }),
    restore: (credentials) => credentials,
  },
) {}

export async function readStoredCredentials(view: View): Promise<Credentials | undefined> {
  const credentials = readSingleRow(view, StoredCredentials)?.toDomainObject();
  if (!credentials) return undefined;
  try {
    const password = (await keyStore.get(PASSWORD_ITEM)) ?? credentials.password;
    return { username: credentials.username, password };
  } catch (error) {
    // It may never be readable again: only the patient can bring it back.
    reportThrown(error);
    return credentials;
  }
}

export async function storePassword(password: string | undefined) {
  if (password === undefined) await keyStore.delete(PASSWORD_ITEM);
  else await keyStore.set(PASSWORD_ITEM, password);
}
