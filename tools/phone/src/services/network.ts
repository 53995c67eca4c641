import { request, type IncomingMessage } from 'node:http';

import type { Clinic } from '@ql/clinic';

export interface Message {
  readonly method: string;
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: Uint8Array | string | null;
  readonly followsRedirects: boolean;
}

/** Where an answer sends the request on. That of a new record has such a header, too. */
export const redirectionOf = ({ statusCode, headers }: IncomingMessage) =>
  /^30[12378]$/.test(String(statusCode)) ? headers.location : undefined;

/** Brings a request to the clinic, whatever its address says: there is nothing else. */
export function exchange(
  clinic: Pick<Clinic, 'address'>,
  message: Message,
  signal: AbortSignal,
): Promise<IncomingMessage> {
  const { method, url, headers, body, followsRedirects } = message;
  const { port } = new URL(clinic.address('patient'));
  const { host, pathname, search } = new URL(url);
  return new Promise((resolve, reject) => {
    const sending = request({
      host: '127.0.0.1',
      port,
      method,
      path: pathname + search,
      headers: { ...headers, Host: host },
      signal,
      agent: false,
    });
    sending.on('error', reject).on('response', (answer) => {
      const location = redirectionOf(answer);
      if (!location || !followsRedirects) return resolve(answer);
      answer.resume();
      exchange(clinic, { ...message, url: new URL(location, url).href }, signal).then(
        resolve,
        reject,
      );
    });
    sending.end(body ?? undefined);
  });
}
