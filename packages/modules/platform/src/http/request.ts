import { logged } from './network-log';
import type { Request } from './types';

/** Some phones would wait for ever. What has begun may take its time: years of records on a slow line do. */
const begun = (answer: Promise<Response>) =>
  new Promise<Response>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer in 60 seconds')), 60_000);
    void answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });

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
  return logged(method, url, method === 'GET' ? begun(answer) : answer);
}
