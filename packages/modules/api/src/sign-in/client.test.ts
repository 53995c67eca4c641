import { beforeEach, expect, test } from 'vitest';

import { openClinic } from '../testing';

const { clinic, clients } = await openClinic();
const { login } = clients.signIn;
const username = 'lars@example.org';

beforeEach(() => clinic.reset());

const withToken = (change: (parts: string[]) => string) => async () => {
  const { password } = clinic;
  const token = await clients.signIn.getJwtOrThrow({ username, password });
  clinic.faults.push({ path: '/api/token', body: { token: change(token.split('.')) } });
};

const unsigned = btoa('{"alg":"none"}').replace(/=+$/, '');

test.each<[string, string, () => unknown]>([
  [
    'IllegalArgumentError',
    'signed by another',
    () => (clinic.account(username).token.signedBy = 'stranger'),
  ],
  ['IllegalArgumentError', 'not signed', withToken(([, claims]) => `${unsigned}.${claims}.`)],
  [
    'IllegalArgumentError',
    'changed',
    withToken(([header, claims, signature]) => `${header}.${claims}A.${signature}`),
  ],
  [
    'AuthenticationValidationFailedError',
    'for somebody else',
    () => (clinic.account(username).token.claims = { username: 'b' }),
  ],
  [
    'InsufficientAccessError',
    'without the role',
    () => (clinic.account(username).token.claims = { services: { quenlow: [] } }),
  ],
])('%s: a token that is %s', async (name, _, prepare) => {
  await prepare();
  const credentials = { username, password: clinic.password };
  await expect(login(credentials, 'ACTIVITYSUBMISSION')).rejects.toMatchObject({ name });
});

test('phones with a wrong clock, other letter case and any password get in', async () => {
  const account = clinic.account(username);
  account.token.lifetimeInSeconds = -60;
  account.password = 'pa:ß€';
  const token = await login({ username: 'LARS@example.org', password: account.password });
  expect(token.claims.username).toBe(username);
});

test('a wrong password, and too many of them', async () => {
  clinic.faults.push({ path: '/api/token', status: 429, times: 1 });
  const attempt = () => login({ username, password: 'wrong' });
  await expect(attempt()).rejects.toMatchObject({ name: 'LoginAttemptThrottledError' });
  await expect(attempt()).rejects.toMatchObject({ statusCode: 401 });
});
