import type { ZonedDateTime } from '@ql/core/dates';

import { offsetText, toJson } from '../requests';

export interface InstalledApplication {
  readonly bundleId: string;
  readonly version: string;
  readonly device: { readonly installationId?: string | undefined };
}

export const synchronisationQueueEmptySerialiser = (
  { bundleId, version, device }: InstalledApplication,
  now: ZonedDateTime,
) => ({
  when: offsetText(now),
  app: { id: bundleId, version: { value: version }, installationId: device.installationId },
  device: toJson(device),
});
