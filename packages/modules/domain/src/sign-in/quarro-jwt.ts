import { Instant, ZoneOffset, type Clock, type ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import * as v from 'valibot';

const claimsSchema = v.object(
  {
    jti: v.string(),
    exp: v.number(),
    sub: v.string(),
    preferredName: v.string(),
    services: v.pipe(
      v.record(v.string(), v.array(v.string())),
      v.check(
        (services) => Object.keys(services).length === 1,
        'Quarro JWT only supports one service currently',
      ),
    ),
    username: v.optional(v.string()),
    iat: v.fallback(v.optional(v.number()), undefined),
  },
  ({ expected }) => `Required claim ${expected} is missing from the Quarro JWT`,
);

export type QuarroClaims = Readonly<v.InferOutput<typeof claimsSchema>>;

/** The identity service's token. Whoever receives one from outside verifies its signature first. */
export class QuarroJWT {
  readonly claims: QuarroClaims;

  constructor(
    readonly stringValue: string,
    /** By the phone's clock; absent for a stored token. */
    readonly whenReceived?: Instant,
  ) {
    const result = v.safeParse(claimsSchema, payloadOf(stringValue), { abortEarly: true });
    if (!result.success) throw new IllegalArgumentError(result.issues[0].message);
    this.claims = result.output;
  }

  /** By the phone's clock, which may tell another time than the service's. */
  getExpiry(): ZonedDateTime {
    const { iat, exp } = this.claims;
    const expiry =
      this.whenReceived && iat !== undefined
        ? this.whenReceived.plusSeconds(Math.floor(exp - iat))
        : Instant.ofEpochSecond(Math.floor(exp));
    return expiry.atZone(ZoneOffset.UTC);
  }

  isExpired(clock: Clock): boolean {
    return !clock.instant().isBefore(this.getExpiry().toInstant());
  }

  hasRole(role: string): boolean {
    if (!/^[A-Z]+$/.test(role)) throw new IllegalArgumentError('Invalid role format');
    return Object.values(this.claims.services).some((roles) => roles.includes(role));
  }
}

function payloadOf(token: string): unknown {
  try {
    const base64 = token.split('.')[1]?.replaceAll('-', '+').replaceAll('_', '/') ?? '';
    const bytes = Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0));
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    // The error of the parser quotes the token.
    throw new IllegalArgumentError('The text is not a Quarro JWT');
  }
}
