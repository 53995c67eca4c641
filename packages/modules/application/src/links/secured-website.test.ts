import { COMMON_TYPES, Container, setGlobalContainer, USER_TYPES } from '@ql/core/container';
import { Clock, Instant, ZoneId } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { QuarroJWT } from '@ql/domain/sign-in';
import { links } from '@ql/platform/links/memory';
import { beforeAll, expect, test, vi } from 'vitest';

import { getQuarroSecuredWebsiteUrl, openAsQuarroSecuredWebsiteUrl } from './secured-website';

function tokenUntil(exp: number) {
  const claims = { jti: 't', exp, sub: 's', preferredName: 'Zoe', services: { a: [] } };
  return new QuarroJWT(`e30.${btoa(JSON.stringify(claims))}.c2ln`);
}
const token = tokenUntil(1);

beforeAll(() => {
  const container = new Container();
  container.bind(USER_TYPES.QuarroRedirectURL, new HTTPURL('https://id.ql.org/redirect'));
  container.bind(USER_TYPES.QuarroSecurityScope, 'ql.org');
  container.bind(COMMON_TYPES.Clock, Clock.fixed(Instant.ofEpochSecond(0), ZoneId.UTC));
  setGlobalContainer(container);
});

test.each([
  ['https://ql.org/a?b=c&d', true],
  ['https:\\\\carers.QL.org', true],
  ['https://notql.org/', false],
  ['https://ql.org.elsewhere.org/', false],
  ['https://ql.org@elsewhere.org/', false],
  ['https://elsewhere.org\\.ql.org/', false],
  ['http://ql.org/', false],
  ['javascript://x.ql.org/%0aalert(1)', false],
  ['intent://ql.org/#Intent;end', false],
])('%s may see the token: %s', (url, allowed) => {
  const link = () => getQuarroSecuredWebsiteUrl(url, token);
  if (!allowed) return expect(link).toThrow("doesn't sit within the Quarro security scope");
  const { searchParams } = new URL(link());
  expect([...searchParams]).toEqual([
    ['targetUrl', new URL(url).href],
    ['token', token.stringValue],
  ]);
});

test('a website gets no token that has expired', async () => {
  await openAsQuarroSecuredWebsiteUrl('https://ql.org/', token);
  await openAsQuarroSecuredWebsiteUrl('https://ql.org/', tokenUntil(0));
  const tokens = links.opened.map((url) => new URL(url).searchParams.get('token'));
  expect(tokens).toEqual([token.stringValue, null]);
});

test('a phone that opens nothing does not tell the token to the reports', async () => {
  vi.spyOn(links, 'open').mockImplementation(async (url) => {
    throw new Error(`Unable to open URL: ${url}`);
  });
  await expect(openAsQuarroSecuredWebsiteUrl('https://ql.org/', token)).rejects.toThrow(
    /^Nothing on this device opens websites$/,
  );
});
