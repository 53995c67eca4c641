import type { Behaviours } from '../calls';
import type { Host } from './host';

interface Options {
  readonly service: string;
}

export const keyStore = ({ storage }: Host): Behaviours => ({
  RNKeychainManager: {
    async setGenericPasswordForOptions({ service }: Options, username: string, password: string) {
      storage.secrets.set(service, { username, password });
      return { service, storage: 'keychain' };
    },
    async getGenericPasswordForOptions({ service }: Options) {
      const secret = storage.secrets.get(service);
      if (secret && storage.missesKeys) {
        secret.isSpoilt = true;
        setTimeout(() => (storage.missesKeys = false), 500);
      }
      if (secret?.isSpoilt) {
        throw Object.assign(new Error('Could not decrypt data'), { code: 'E_CRYPTO_FAILED' });
      }
      return secret ? { service, ...secret, storage: 'keychain' } : false;
    },
    hasGenericPasswordForOptions: ({ service }: Options) => storage.secrets.has(service),
    resetGenericPasswordForOptions({ service }: Options) {
      storage.secrets.delete(service);
      return true;
    },
    getAllGenericPasswordServices: () => Array.from(storage.secrets.keys()),
  },
});
