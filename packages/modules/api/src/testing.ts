import { startClinic } from '@ql/clinic';
import { getVeskBuildConfiguration } from '@ql/core/build-configuration';
import { HTTPURL } from '@ql/core/errors';

import { qlPlatformIdentityApiClientFactory } from './people';
import type { ClientSurroundings } from './requests';
import { quarroAuthenticationApiClientFactory } from './sign-in';

export const PASSWORD = 'sample-password';

/** A clinic of its own for a file of tests, and what clients need to speak to it. */
export async function openClinic() {
  const clinic = await startClinic({ password: PASSWORD });
  const build = getVeskBuildConfiguration();
  const url = (...address: Parameters<typeof clinic.address>) =>
    new HTTPURL(clinic.address(...address));
  const configuration = {
    ...build,
    quarro: { ...build.quarro, apiUrl: url('identity', '/api') },
    quenlowPlatform: {
      ...build.quenlowPlatform,
      apiUrl: url('patient', '/api'),
      libraryWebsiteUrl: url('library'),
    },
  };
  const surroundings: ClientSurroundings = {
    platformIdentifier: 'QUENLOW',
    maxUploadSize: () => undefined,
  };
  const authentication = quarroAuthenticationApiClientFactory(configuration);
  const identity = qlPlatformIdentityApiClientFactory(configuration, surroundings);

  return {
    clinic,
    configuration,
    surroundings,
    async signIn(username: string) {
      const token = await authentication.login({ username, password: PASSWORD });
      const answer = await identity.getUserWithAssignedProductsAndOptions(token, '1.0.0 (1)');
      return { token, ...answer };
    },
  };
}
