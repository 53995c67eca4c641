import type { BuildConfiguration } from '@ql/core/build-configuration';
import { IllegalStateError } from '@ql/core/errors';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import {
  AuthenticationValidationFailedError,
  InsufficientAccessError,
  LoginAttemptThrottledError,
  QuarroJWT,
  type Credentials,
} from '@ql/domain/sign-in';
import * as v from 'valibot';

import { get, getOptionalValueFromJson, path } from '../requests';
import { checkSignature } from './signature';

interface Login extends Required<Credentials> {
  readonly signal?: AbortSignal;
}

function basicAuthorization({ username, password }: Required<Credentials>): string {
  const bytes = new TextEncoder().encode(`${username}:${password}`);
  return `Basic ${btoa(String.fromCharCode(...bytes))}`;
}

function explain(error: unknown): never {
  if (error instanceof HttpCommunicationError && error.statusCode === 429) {
    throw new LoginAttemptThrottledError();
  }
  if (error instanceof ConnectionError) {
    throw new ConnectionError(`Fetch failed: ${error.cause}`, error.cause);
  }
  throw error;
}

export function signInClient({ apiUrl, publicKey }: BuildConfiguration['quarro']) {
  async function getJwtOrThrow({ signal, ...credentials }: Login): Promise<string> {
    const authorization = basicAuthorization(credentials);
    const message = { path: path`/token`, authorization, signal };
    const { body } = await get(apiUrl, message).catch(explain);
    const token = getOptionalValueFromJson({ json: body, path: '$.token', kind: v.string() });
    if (!token) {
      throw new IllegalStateError('Token not found in Quarro API login response body');
    }
    return token;
  }

  async function login(attempt: Login, ...requiredRoles: readonly string[]): Promise<QuarroJWT> {
    const token = await getJwtOrThrow(attempt);
    checkSignature(token, publicKey);
    const jwt = new QuarroJWT(token);

    const issuedTo = String(jwt.claims.username).toLowerCase();
    const typed = attempt.username.toLowerCase();
    if (issuedTo !== typed) throw new AuthenticationValidationFailedError(issuedTo, typed);

    const missing = requiredRoles.find((role) => !jwt.hasRole(role));
    if (missing !== undefined) {
      throw new InsufficientAccessError(`Required role ${missing} missing in Quarro JWT`);
    }
    return jwt;
  }

  return { getJwtOrThrow, login };
}
