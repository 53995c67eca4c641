import {
  ACCESSIBLE,
  getAllGenericPasswordServices,
  getGenericPassword,
  hasGenericPassword,
  resetGenericPassword,
  setGenericPassword,
} from 'react-native-keychain';

import { secureStorageLocation } from './location';
import type { KeyStore } from './types';

/**
 * The items that iOS copies to the patient's other devices. An item is found only in the way it was stored, and the
 * system's list leaves these out.
 */
const SYNCHRONISED = ['realmKey2'];

const PREFIX = `${secureStorageLocation}.`;

const place = (name: string) => ({
  service: PREFIX + name,
  cloudSync: SYNCHRONISED.includes(name),
});

/**
 * Android's key service may find no key for a moment, and an item that is read then is spoilt for
 * good. Whoever turns to another one after a failure must come later than that.
 */
const MOMENT_IN_MS = 1000;

export const keyStore: KeyStore = {
  async get(name) {
    const read = () => getGenericPassword(place(name));
    const item = await read().catch(async () => {
      await new Promise((resolve) => setTimeout(resolve, MOMENT_IN_MS));
      return read();
    });
    return item ? item.password : undefined;
  },
  async set(name, value) {
    const accessible = ACCESSIBLE.AFTER_FIRST_UNLOCK;
    const stored = await setGenericPassword(name, value, { ...place(name), accessible });
    if (!stored) throw new Error(`The phone did not store the item ${name}`);
  },
  async delete(name) {
    const deleted = await resetGenericPassword(place(name));
    if (!deleted) throw new Error(`The phone did not delete the item ${name}`);
  },
  async list() {
    const services = await getAllGenericPasswordServices();
    const names = services
      .filter((service) => service.startsWith(PREFIX))
      .map((service) => service.slice(PREFIX.length));
    for (const name of SYNCHRONISED) {
      if (!names.includes(name) && (await hasGenericPassword(place(name)))) names.push(name);
    }
    return names;
  },
};
