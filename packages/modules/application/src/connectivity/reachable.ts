import { request, type Headers } from '@ql/platform/http';
import { connectionChange } from '@ql/state/network';
import { call, put } from 'typed-redux-saga';

interface Probe {
  readonly pingServerUrl: string;
  readonly timeout: number;
  readonly headers?: Headers;
}

export async function isPlatformReachable({ pingServerUrl, timeout, headers }: Probe) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const { signal } = abort;
    const { ok } = await request({ method: 'HEAD', url: pingServerUrl, headers, signal });
    return ok;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

let numberOfLooks = 0;

/**
 * What it finds is true for everybody from now on. A look may hang since before the network came:
 * its "no" says nothing once somebody has looked again.
 */
export function* lookForPlatform(probe: Probe) {
  const own = ++numberOfLooks;
  const isConnected = yield* call(isPlatformReachable, probe);
  if (isConnected || own === numberOfLooks) yield* put(connectionChange(isConnected));
  return isConnected;
}
