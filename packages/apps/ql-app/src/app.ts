import { createApp } from '@ql/frontend/start-up';
import { reporting } from '@ql/platform/reporting';

import { QuenlowAppConfig } from './edition';

export const App = reporting.wrap(createApp(QuenlowAppConfig));
