import { createApp } from '@ql/frontend/start-up';
import { reporting } from '@ql/platform/reporting';

import { edition } from './edition';

export const App = reporting.wrap(createApp(edition));
