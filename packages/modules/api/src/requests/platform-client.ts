import type { BuildConfiguration } from '@ql/core/build-configuration';
import { CheckArgument, IllegalStateError, type HTTPURL, type JsonValue } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import type { Request } from '@ql/platform/http';
import * as v from 'valibot';

import { getOptionalValueFromJson } from './json';
import { path, type ApiPath } from './paths';
import { get, send, type GetResult, type Message } from './send';
import { uploadFileAndData, type FileAndData, type UploadResult } from './uploads';

/** What only the application around the clients knows. */
export interface ClientSurroundings {
  readonly platformIdentifier: string;
  /** In bytes, once the platform has told it. */
  maxUploadSize(): number | undefined;
}

export interface WriteResult {
  readonly location?: string | undefined;
}

type WriteMethod = Exclude<Request['method'], 'GET'>;

const bearer = ({ stringValue }: QuarroJWT) => `Bearer ${stringValue}`;

export abstract class AbstractQLPlatformApiClient {
  constructor(
    protected readonly quenlowApiUrl: HTTPURL,
    protected readonly surroundings: ClientSurroundings,
  ) {}

  protected async sendGetRequest(
    token: QuarroJWT,
    path: ApiPath,
    options?: Pick<Message, 'headers' | 'signal'>,
  ): Promise<GetResult> {
    const message = { ...options, path, authorization: bearer(token) };
    const answer = await get(this.quenlowApiUrl, message);
    if (answer.body === undefined && answer.status !== 304) {
      throw new IllegalStateError(
        `Response had no body for URL: [${path.text}], status: ${answer.status}`,
      );
    }
    return answer;
  }

  /** The answer's body stays unread: a line that breaks in it would have the record sent twice. */
  protected async sendNonGetRequest(
    method: WriteMethod,
    path: ApiPath,
    body: JsonValue,
    token: QuarroJWT,
    requireLocation = true,
    signal?: AbortSignal,
  ): Promise<WriteResult> {
    const message = { path, authorization: bearer(token), signal };
    const { headers } = await send(this.quenlowApiUrl, method, message, JSON.stringify(body));
    const location = headers.get('Location') ?? undefined;
    if (requireLocation) {
      if (location === undefined) {
        throw new IllegalStateError('Location response header was undefined');
      }
      CheckArgument.hasText(location);
    }
    return { location };
  }

  protected sendFileAndData(
    sent: Omit<FileAndData, 'base' | 'authorization'>,
    token: QuarroJWT,
  ): Promise<UploadResult> {
    return uploadFileAndData(
      { ...sent, base: this.quenlowApiUrl, authorization: bearer(token) },
      () => this.findMaxUploadSize(token, sent.signal),
    );
  }

  /** An operation that sends one kind of record. */
  protected records<Item>(
    method: WriteMethod,
    pathOf: (item: Item, patientId: string) => ApiPath,
    payloadOf: (item: Item) => JsonValue,
    requireLocation?: boolean,
  ) {
    return async (
      item: Item,
      { patient }: User,
      token: QuarroJWT,
      signal?: AbortSignal,
    ): Promise<WriteResult> => {
      const payload = payloadOf(item);
      const path = pathOf(item, patient.identity.personId);
      return this.sendNonGetRequest(method, path, payload, token, requireLocation, signal);
    };
  }

  private async findMaxUploadSize(
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<number | undefined> {
    const known = this.surroundings.maxUploadSize();
    if (known) return known;
    const { body } = await this.sendGetRequest(token, path`/configuration`, { signal });
    return getOptionalValueFromJson({ json: body, path: 'files.maxSizeInBytes', kind: v.number() });
  }
}

/** The factory of a client that speaks to the patient API. */
export const onPatientApi =
  <Client>(Client: new (url: HTTPURL, surroundings: ClientSurroundings) => Client) =>
  ({ quenlowPlatform }: BuildConfiguration, surroundings: ClientSurroundings) =>
    new Client(quenlowPlatform.apiUrl, surroundings);
