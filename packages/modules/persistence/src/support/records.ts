import type { JsonValue } from '@ql/core/errors';
import type { AppReport } from '@ql/domain/support';

import { json, recordOf, text, zonedDateTime } from '../records';

export class StoredAppReport extends recordOf<AppReport>()('realmAppReport', {
  id: text,
  type: text,
  whenCreated: zonedDateTime,
  data: json<JsonValue>(),
}) {}
