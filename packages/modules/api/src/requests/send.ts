import type { HTTPURL } from '@ql/core/errors';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import { request, type Headers, type Request } from '@ql/platform/http';

import { addressOf, type ApiPath } from './paths';
import { API_CLIENT_USER_AGENT } from './user-agent';

/** A failure as it may be kept and reported: the original may hold the request with its secrets. */
export function withoutRequest(failure: unknown): Error {
  if (!(failure instanceof Error)) return new Error('See cause');
  const { name, message } = failure;
  return Object.assign(new Error(message), {
    name,
    code: 'code' in failure ? failure.code : undefined,
  });
}

/** Takes what went wrong on the way, while a body was read too. */
const noConnection = (method: string, path: ApiPath) => (failure: unknown) => {
  const cause = withoutRequest(failure);
  throw new ConnectionError(`${method} failed for URL [${path.text}]: ${cause.message}`, cause);
};

/** What is sent must not count as arrived when something on the way answered with a redirect. */
export function refuseStatus(method: Request['method'], status: number) {
  if (status === 408) throw new ConnectionError('Something on the way was too slow');
  if (status >= 400 && status <= 599) throw new HttpCommunicationError('Not accepted', status);
  if (method !== 'GET' && status >= 300 && status < 400) throw new ConnectionError('Redirected');
}

export interface Message {
  readonly path: ApiPath;
  readonly authorization: string;
  readonly headers?: Headers | undefined;
  readonly signal?: AbortSignal;
}

/** Answers as soon as status and headers are there. */
export async function send(
  base: HTTPURL,
  method: Request['method'],
  { path, authorization, headers, signal }: Message,
  body?: string,
): Promise<Response> {
  const response = await request({
    method,
    url: addressOf(base, path),
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'User-Agent': API_CLIENT_USER_AGENT,
      Authorization: authorization,
      ...headers,
    },
    body,
    signal,
  }).catch(noConnection(method, path));
  refuseStatus(method, response.status);
  return response;
}

export interface GetResult {
  readonly status: number;
  readonly headers: Response['headers'];
  readonly body: unknown;
}

/** The answer with its document; an empty body is none. */
export async function get(base: HTTPURL, message: Message): Promise<GetResult> {
  const { path } = message;
  const response = await send(base, 'GET', message);
  const { status, headers } = response;
  const text = await response.text().catch(noConnection('GET', path));
  if (text === '') return { status, headers, body: undefined };
  try {
    return { status, headers, body: JSON.parse(text) };
  } catch {
    // It broke off, or something on the way answered in the clinic's place. The parser's own error quotes the text.
    throw new ConnectionError(`Response was no JSON for URL: [${path.text}], status: ${status}`);
  }
}
