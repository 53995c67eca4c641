import { boundClock, getGlobalContainer, USER_TYPES } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { links } from '@ql/platform/links';

/** Whether a website may see the person's token. Only one that is reached like the platform itself. */
export function isInQuarroSecurityScope(url: string): boolean {
  const container = getGlobalContainer();
  const scope = container.get(USER_TYPES.QuarroSecurityScope);
  const redirect = new URL(container.get(USER_TYPES.QuarroRedirectURL).value);
  const { protocol, hostname } = new URL(url);
  return (
    protocol === redirect.protocol &&
    `.${hostname}`.toLowerCase().endsWith(`.${scope.toLowerCase()}`)
  );
}

/** The address under which a website of the platform opens with the person signed in. */
export function getQuarroSecuredWebsiteUrl(url: string, token?: QuarroJWT): string {
  const container = getGlobalContainer();
  if (!isInQuarroSecurityScope(url)) {
    const scope = container.get(USER_TYPES.QuarroSecurityScope);
    throw new IllegalStateError(
      `Asked to open Quarro secured website link for URL [${url}] but this doesn't sit within the Quarro security scope [${scope}]`,
    );
  }
  // As it was understood above, or another reader might take it for another address.
  const target = encodeURIComponent(new URL(url).href);
  const credentials = token ? `&token=${encodeURIComponent(token.stringValue)}` : '';
  const redirect = container.get(USER_TYPES.QuarroRedirectURL).value;
  return `${redirect}?targetUrl=${target}${credentials}`;
}

export async function openAsQuarroSecuredWebsiteUrl(url: string, token?: QuarroJWT) {
  // With an old one the website would only refuse; without any it lets people sign in.
  const isValid = token && !token.isExpired(boundClock());
  const address = getQuarroSecuredWebsiteUrl(url, isValid ? token : undefined);
  try {
    await links.open(address);
  } catch {
    // The phone's own error quotes the address, and with it the token.
    throw new IllegalStateError('Nothing on this device opens websites');
  }
}
