import type { IncomingMessage } from 'node:http';

import type { Behaviours } from '../calls';
import type { Host } from './host';
import { exchange, redirectionOf } from './network';

interface Response {
  readonly emit: (event: string) => void;
}

interface Options {
  readonly method: string;
  readonly headers: readonly (readonly [name: string, value: string])[];
  readonly redirect: 'error' | 'follow';
}

interface Answer {
  readonly message: IncomingMessage;
  readonly url: string;
  readonly body: Promise<Buffer>;
}

export function requests({ clinic, system, whenStopped }: Host): Behaviours {
  const sent = new WeakMap<object, { response: Response; abort: AbortController }>();
  const answers = new WeakMap<object, Answer>();

  async function read(message: IncomingMessage, response: Response): Promise<Buffer> {
    const parts: Buffer[] = [];
    try {
      for await (const part of message) parts.push(part);
    } catch (error) {
      // Android hands over what came before the line broke.
      if (system === 'ios') throw error;
    } finally {
      response.emit('readyForJSFinalization');
    }
    return Buffer.concat(parts);
  }

  return {
    'ExpoFetchModule.NativeResponse': {
      constructor: () => undefined,
      _rawHeaders: (self: object) => Object.entries(answers.get(self)?.message.headers ?? {}),
      status: (self: object) => answers.get(self)?.message.statusCode ?? -1,
      statusText: (self: object) => answers.get(self)?.message.statusMessage ?? '',
      url: (self: object) => answers.get(self)?.url ?? '',
      text: async (self: object) => (await answers.get(self)?.body)?.toString() ?? '',
    },
    'ExpoFetchModule.NativeRequest': {
      constructor(self: object, response: Response) {
        const abort = new AbortController();
        whenStopped(() => abort.abort());
        sent.set(self, { response, abort });
      },
      async start(self: object, url: string, options: Options, body: Uint8Array | null) {
        const request = sent.get(self);
        if (!request) throw new Error('This request was never made');
        const message = await exchange(
          clinic,
          {
            method: options.method,
            url,
            headers: Object.fromEntries(options.headers),
            body,
            followsRedirects: options.redirect === 'follow',
          },
          request.abort.signal,
        );
        if (redirectionOf(message) && options.redirect === 'error') {
          throw new Error('Redirect is not allowed when redirect mode is "error"');
        }
        const reading = read(message, request.response);
        // It is heard of when the body is asked for.
        reading.catch(() => undefined);
        answers.set(request.response, { message, url, body: reading });
      },
      cancel: (self: object) => sent.get(self)?.abort.abort(),
    },
  };
}
