import { device } from '@ql/platform/device';

import { IllegalArgumentError } from '../errors';

export const STANDARD_REDIRECT_PATH_PREFIX = '%STANDARD_REDIRECT_PATH_PREFIX%';

export function createRedirectUrlFromTemplate(template: string): string {
  if (!template.includes(STANDARD_REDIRECT_PATH_PREFIX)) {
    throw new IllegalArgumentError(`${template} does not contain ${STANDARD_REDIRECT_PATH_PREFIX}`);
  }
  const path = [
    'app',
    device.bundleId,
    device.readableVersion,
    'platform',
    device.systemName,
    device.systemVersion,
    'device',
    device.brand,
    device.model,
  ];
  return template.replace(STANDARD_REDIRECT_PATH_PREFIX, () =>
    path.map(encodeURIComponent).join('/'),
  );
}
