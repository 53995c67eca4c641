import { request, type Headers } from '@ql/platform/http';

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
