import { logged } from './network-log';
import type { Request } from './types';

/**
 * Answers with every status, as soon as the headers are there, and rejects when no answer came.
 * Only reading follows redirects: a record must not go to another host, nor count as sent.
 */
export function request({ method, url, headers, ...options }: Request): Promise<Response> {
  const answer = fetch(url, {
    method,
    redirect: method === 'GET' ? 'follow' : 'error',
    credentials: 'omit',
    // Browsers keep no answer when they see the option, phones when they see the header.
    cache: 'no-store',
    headers: { 'Cache-Control': 'no-store', ...headers },
    ...options,
  });
  return logged(method, url, answer);
}
