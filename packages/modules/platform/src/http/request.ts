import { logged } from './network-log';
import type { Request } from './types';

/**
 * Answers with every status, as soon as the headers are there, and rejects when no answer came.
 * Only reading follows redirects: a record must not go to another host, nor count as sent.
 */
export function request({ method, url, ...options }: Request): Promise<Response> {
  const redirect = method === 'GET' ? 'follow' : 'error';
  return logged(method, url, fetch(url, { method, redirect, credentials: 'omit', ...options }));
}
