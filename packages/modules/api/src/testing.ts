import { startClinic } from '@ql/clinic';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { HTTPURL } from '@ql/core/errors';
import { afterAll } from 'vitest';

import { createApiClients } from './clients';

/** A clinic for the tests of a file, and the clients that speak to it. */
export async function openClinic() {
  const clinic = await startClinic();
  afterAll(() => clinic.stop());

  const build = getBuildConfiguration();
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
  const surroundings = {
    platformIdentifier: 'QUENLOW',
    maxUploadSize: (): number | undefined => undefined,
  };
  const clients = createApiClients(configuration, surroundings);

  const signIn = async (username: string) => {
    const credentials = { username, password: clinic.password };
    const token = await clients.signIn.login(credentials);
    const { user } = await clients.people.getUserWithAssignedProductsAndOptions(token, '1.0.0 (1)');
    return [user, token] as const;
  };

  return { clinic, clients, surroundings, signIn };
}
