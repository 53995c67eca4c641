import type { JsonValue } from '@ql/core/errors';

import { AbstractQLPlatformApiClient, onPatientApi, path } from '../requests';

/** What the application tells about itself. */
interface AppReport {
  readonly type: string;
  readonly data: JsonValue;
}

export class QLPlatformAppReportApiClient extends AbstractQLPlatformApiClient {
  readonly recordAppReport = this.records(
    'POST',
    () => path`/app/${this.surroundings.platformIdentifier}/report`,
    ({ type, data }: AppReport) => ({ type, report: data }),
  );
}

export const qlPlatformAppReportApiClientFactory = onPatientApi(QLPlatformAppReportApiClient);
