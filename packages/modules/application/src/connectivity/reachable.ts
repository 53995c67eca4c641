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

/** What it finds is true for everybody from now on. */
export function* lookForPlatform(probe: Probe) {
  const isConnected = yield* call(isPlatformReachable, probe);
  yield* put(connectionChange(isConnected));
  return isConnected;
}
