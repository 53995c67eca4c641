import { CheckArgument, IllegalStateError, type HTTPURL, type JsonValue } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import type { Request } from '@ql/platform/http';
import * as v from 'valibot';

import { getOptionalValueFromJson } from './json';
import { path, type ApiPath } from './paths';
import { get, send, type GetResult, type Message } from './send';
import { uploadFileAndData, type FileAndData } from './uploads';

/** What only the application around the clients knows. */
export interface ClientSurroundings {
  readonly platformIdentifier: string;
  /** In bytes, once the platform has told it. */
  maxUploadSize(): number | undefined;
}

interface WriteResult {
  readonly location?: string | undefined;
}

type Upload = Omit<FileAndData, 'base' | 'authorization' | 'signal'>;

const bearer = ({ stringValue }: QuarroJWT) => `Bearer ${stringValue}`;

/** What the clients of all features are made of. */
export function platformClient(apiUrl: HTTPURL, surroundings: ClientSurroundings) {
  async function read(
    token: QuarroJWT,
    path: ApiPath,
    options?: Pick<Message, 'headers' | 'signal'>,
  ): Promise<GetResult> {
    const answer = await get(apiUrl, { ...options, path, authorization: bearer(token) });
    if (answer.body === undefined && answer.status !== 304) {
      throw new IllegalStateError(
        `Response had no body for URL: [${path.text}], status: ${answer.status}`,
      );
    }
    return answer;
  }

  /**
   * An operation that sends one kind of record. The answer's body stays unread: a line that breaks
   * in it would have the record sent twice.
   */
  const records =
    <Item>(
      method: Exclude<Request['method'], 'GET'>,
      pathOf: (item: Item, patientId: string) => ApiPath,
      payloadOf: (item: Item) => JsonValue,
      requireLocation = true,
    ) =>
    async (
      item: Item,
      { patient }: User,
      token: QuarroJWT,
      signal?: AbortSignal,
    ): Promise<WriteResult> => {
      const body = JSON.stringify(payloadOf(item));
      const path = pathOf(item, patient.identity.personId);
      const message = { path, authorization: bearer(token), signal };
      const { headers } = await send(apiUrl, method, message, body);
      const location = headers.get('Location') ?? undefined;
      if (requireLocation) {
        if (location === undefined) {
          throw new IllegalStateError('Location response header was undefined');
        }
        CheckArgument.hasText(location);
      }
      return { location };
    };

  async function findMaxUploadSize(token: QuarroJWT, signal?: AbortSignal) {
    const known = surroundings.maxUploadSize();
    if (known) return known;
    const { body } = await read(token, path`/configuration`, { signal });
    return getOptionalValueFromJson({ json: body, path: 'files.maxSizeInBytes', kind: v.number() });
  }

  /** An operation that sends one kind of file, with what is to be said of it. */
  const uploads =
    <Item>(contentOf: (item: Item, patientId: string) => Upload | Promise<Upload>) =>
    async (item: Item, { patient }: User, token: QuarroJWT, signal?: AbortSignal) => {
      const content = await contentOf(item, patient.identity.personId);
      return uploadFileAndData(
        { ...content, base: apiUrl, authorization: bearer(token), signal },
        () => findMaxUploadSize(token, signal),
      );
    };

  return { read, records, uploads };
}

export type PlatformClient = ReturnType<typeof platformClient>;
