import { Clock, Instant, ZoneId } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { QuarroJWT } from '.';

const claims = {
  jti: 'token',
  exp: 1709629200,
  sub: 'account',
  preferredName: 'Zoë',
  services: { platform: ['ACTIVITYSUBMISSION'] },
  username: 'zoe',
};

const tokenWith = (payload: unknown) =>
  `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.c2ln`;

test('a token tells its claims, roles and expiry', () => {
  const token = new QuarroJWT(tokenWith(claims));
  expect(token.claims).toEqual(claims);
  expect(token.hasRole('ACTIVITYSUBMISSION')).toBe(true);
  expect(token.hasRole('ADMINISTRATION')).toBe(false);
  expect(() => token.hasRole('activity')).toThrow('Invalid role format');
  const expired = (now: string) =>
    token.isExpired(Clock.fixed(Instant.parse(now), ZoneId.of('Europe/Paris')));
  expect([expired('2024-03-05T08:59:59Z'), expired('2024-03-05T09:00:00Z')]).toEqual([false, true]);
});

test("a token's life counts from its arrival, whatever the phone's clock says", () => {
  const received = Instant.parse('2031-01-01T00:00:00Z');
  const expiryOf = (iat: unknown) =>
    new QuarroJWT(tokenWith({ ...claims, iat }), received).getExpiry().toString();
  expect(expiryOf(claims.exp - 60)).toBe('2031-01-01T00:01Z');
  expect(expiryOf(undefined)).toBe('2024-03-05T09:00Z');
  expect(expiryOf('yesterday')).toBe('2024-03-05T09:00Z');
});

test.each([
  [
    tokenWith({ ...claims, sub: undefined, services: undefined }),
    'Required claim "sub" is missing from the Quarro JWT',
  ],
  [tokenWith({ ...claims, services: {} }), 'Quarro JWT only supports one service currently'],
  [
    tokenWith({ ...claims, services: { a: [], b: [] } }),
    'Quarro JWT only supports one service currently',
  ],
  ['not a token', 'The text is not a Quarro JWT'],
  ['a.c2VjcmV0.b', 'The text is not a Quarro JWT'],
])('%s is refused', (token, message) => {
  expect(() => new QuarroJWT(token)).toThrow(new RegExp(`^${message}$`));
});
