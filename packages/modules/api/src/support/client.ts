import type { JsonValue } from '@ql/core/errors';

import { path, type PlatformClient } from '../requests';

/** What the application tells about itself. */
interface AppReport {
  readonly type: string;
  readonly data: JsonValue;
}

export const supportClient = ({ records }: PlatformClient, platformIdentifier: string) => ({
  recordAppReport: records(
    'POST',
    () => path`/app/${platformIdentifier}/report`,
    ({ type, data }: AppReport) => ({ type, report: data }),
  ),
});
