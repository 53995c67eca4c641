import { browserStore } from '../browser-store';
import type { KeyStore } from './types';

interface Secret {
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly data: ArrayBuffer;
}

const secrets = browserStore<Secret>('secrets');
const keys = browserStore<CryptoKey>('secrets-key');
let loading: Promise<CryptoKey> | undefined;

/** The browser uses this key for us, and never gives it away. */
async function loadKey(): Promise<CryptoKey> {
  const stored = await keys.get('key');
  if (stored) return stored;
  const algorithm = { name: 'AES-GCM', length: 256 };
  const key = await crypto.subtle.generateKey(algorithm, false, ['encrypt', 'decrypt']);
  await keys.set('key', key);
  return key;
}

export const keyStore: KeyStore = {
  async get(name) {
    const secret = await secrets.get(name);
    if (!secret) return undefined;
    const algorithm = { name: 'AES-GCM', iv: secret.iv };
    const value = await crypto.subtle.decrypt(
      algorithm,
      await (loading ??= loadKey()),
      secret.data,
    );
    return new TextDecoder().decode(value);
  },
  async set(name, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(value);
    const key = await (loading ??= loadKey());
    await secrets.set(name, {
      iv,
      data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, text),
    });
  },
  async delete(name) {
    await secrets.delete(name);
  },
  async list() {
    return (await secrets.keys()).map(String);
  },
};
