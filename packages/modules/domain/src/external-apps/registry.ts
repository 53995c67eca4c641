import { createRegistry } from '@ql/core/registries';

import type { ExternalApp } from './external-app';

const apps = createRegistry<string, ExternalApp>({ missing: (id) => `No external app for ${id}` });

export const registerExternalApp = (app: ExternalApp) => apps.register(app.id, app);
export const externalApp = (id: string) => apps.get(id);
