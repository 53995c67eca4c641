import { createApp } from '@ql/frontend/start-up';

import { quenlowEdition } from './edition';

export const App = createApp(quenlowEdition);
