// What clients.test.ts uses in a browser's page.
import { createApiClients } from '@ql/api/clients';
import {
  exerciseTaskSerialisationConfig,
  generalTaskSerialisationConfig,
  periodicFrequencySerialisationConfig,
  readContentTaskSerialisationConfig,
} from '@ql/api/patient-plan';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { ZonedDateTime } from '@ql/core/dates';
import {
  registerFrequencySerialisationConfig,
  registerTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import { files } from '@ql/platform/files';

registerFrequencySerialisationConfig(periodicFrequencySerialisationConfig);
registerTaskSerialisationConfig(exerciseTaskSerialisationConfig);
registerTaskSerialisationConfig(generalTaskSerialisationConfig);
registerTaskSerialisationConfig(readContentTaskSerialisationConfig);

const clients = createApiClients(getBuildConfiguration(), {
  platformIdentifier: 'QUENLOW',
  maxUploadSize: () => undefined,
});

async function signIn(username: string, password: string) {
  const token = await clients.signIn.login({ username, password });
  const { user } = await clients.people.getUserWithAssignedProductsAndOptions(token, '1.0.0 (1)');
  return [user, token] as const;
}

async function writeFile(name: string, text: string) {
  const pathToFile = `${files.documents}/${name}`;
  await files.writeText(pathToFile, text);
  return {
    id: 'file',
    name,
    mimeType: 'application/pdf',
    size: text.length,
    whenCreated: ZonedDateTime.parse('2024-03-05T09:30Z'),
    pathToFile,
  };
}

const platform = { ...clients, signIn, writeFile };

declare global {
  interface Window {
    platform: typeof platform;
  }
}

window.platform = platform;
