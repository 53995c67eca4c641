import { BaseExtendableError, ensureIsError } from '@ql/core/errors';
import { keyStore } from '@ql/platform/key-store';
import { random } from '@ql/platform/random';

const NEW_REALM_KEY_NAME = 'realmKey2';
const OLD_REALM_KEY_NAME = 'realmKey';
/** iPhones share the new one with the patient's other devices, and each of them may replace it. */
const OWN_KEY_NAME = 'ownDatabaseKey';
const OLD_MARKERS = ['fixAppliedForQLAPP1477', 'fixAppliedForQLAPP950'];
const KEY_LENGTH = 64;

// None of these errors may carry the key, in whatever form.

export class EncryptionKeyError extends BaseExtendableError {
  override name = 'EncryptionKeyError';
  override reportError = true;
}

/** iPhones that were set up from a copy may get it later. */
export class MissingKeyError extends EncryptionKeyError {
  override name = 'MissingKeyError';
  override displayToUser = true;
}

export class SecureStorageAccessError extends BaseExtendableError {
  override name = 'SecureStorageAccessError';
  override reportError = true;
}

async function access<T>(operation: Promise<T>, problem: string, item?: Record<string, string>) {
  try {
    return await operation;
  } catch (error) {
    throw new SecureStorageAccessError(problem, ensureIsError(error), undefined, item);
  }
}

const getSecureValue = (name: string) =>
  access(keyStore.get(name), 'Could not retrieve item from secure storage', {
    keyTryingToRetrieve: name,
  });

const deleteSecureValue = (name: string) =>
  access(keyStore.delete(name), 'Could not delete item from secure storage', {
    keyTryingToDelete: name,
  });

export const toHex = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

const fromHex = (text: string) =>
  Uint8Array.from(text.match(/../g) ?? [], (digits) => parseInt(digits, 16));

async function saveAndValidate(key: Uint8Array, name = NEW_REALM_KEY_NAME) {
  const text = toHex(key);
  await access(keyStore.set(name, text), 'Could not save new realm key to secure storage');
  let isSaved = false;
  try {
    isSaved = (await getSecureValue(name)) === text;
  } finally {
    // A wrong key that stayed would win at the next start, even over an intact old one.
    if (!isSaved) await keyStore.delete(name).catch(() => undefined);
  }
  if (!isSaved) {
    throw new EncryptionKeyError(
      'New realm key did not retrieve with the same value as was saved!',
    );
  }
}

function unexpected(problem: string) {
  return new EncryptionKeyError(`Unexpected old encryption key format - ${problem}`);
}

function parseOldKey(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // The parser's own message would quote the text.
    throw unexpected('not JSON');
  }
}

function readOldKey(text: string): Uint8Array {
  const bytes = parseOldKey(text);
  if (!Array.isArray(bytes)) throw unexpected(`not an array, was ${typeof bytes}`);
  if (bytes.length !== KEY_LENGTH) {
    throw unexpected(`array had length of ${bytes.length} instead of the expected ${KEY_LENGTH}`);
  }
  if (!bytes.every(Number.isInteger)) throw unexpected('non integers in array');
  return Uint8Array.from(bytes);
}

async function migrateOldKey(text: string) {
  console.log('🔑 migrating old realm key to new format');
  const key = readOldKey(text);
  await saveAndValidate(key);
  for (const name of [OLD_REALM_KEY_NAME, ...OLD_MARKERS]) await deleteSecureValue(name);
  return key;
}

async function createAndStoreNewKey() {
  console.log('🔑 creating new format realm key');
  const key = random.bytes(KEY_LENGTH);
  await saveAndValidate(key);
  return key;
}

/** For a key that has opened the database. */
export const keepOwnKey = (key: Uint8Array) => saveAndValidate(key, OWN_KEY_NAME);

export async function ownKey(): Promise<Uint8Array | undefined> {
  const text = await getSecureValue(OWN_KEY_NAME);
  return text ? fromHex(text) : undefined;
}

/**
 * The 64 bytes that the database is encrypted with, made only for a new one: on a restored phone the key of an old one
 * can arrive after it. Never ask twice at once.
 */
export async function encryptionKey(isNewDatabase: boolean): Promise<Uint8Array> {
  const text = await getSecureValue(NEW_REALM_KEY_NAME);
  if (text) {
    console.log('🔑 found new format realm key');
    return fromHex(text);
  }
  const oldText = await getSecureValue(OLD_REALM_KEY_NAME);
  if (oldText) {
    console.log('🔑 found old format realm key');
    return migrateOldKey(oldText);
  }
  console.log('🔑 no realm key found');
  if (!isNewDatabase) {
    throw new MissingKeyError(
      'The key to your data is missing. If it stays so for a day, remove the app and install it again.',
    );
  }
  return createAndStoreNewKey();
}
