import { COMMON_TYPES, USER_TYPES, type Container } from '@ql/core/container';
import type { HTTPURL } from '@ql/core/errors';

declare module '@ql/core/container' {
  interface Bindings {
    /** Leads to a page that needs a login, with the token that the page asks for. */
    QuarroRedirectURL: HTTPURL;
    /** The end of the names of all hosts that may see the token. */
    QuarroSecurityScope: string;
  }
}

export function createUserBindings(container: Container) {
  const { quarro } = container.get(COMMON_TYPES.BuildConfiguration);
  container.bind(USER_TYPES.QuarroRedirectURL, quarro.redirectUrl);
  container.bind(USER_TYPES.QuarroSecurityScope, quarro.securityScope);
}
