import { contentRoutes } from './content/content-host';
import { filmAddressRoute } from './content/films';
import { controlRoutes } from './control/control-routes';
import { hosts } from './http/hosts';
import { get, type Route } from './http/routes';
import { identityDocument } from './identity/identity-document';
import { logIn } from './identity/login';
import { identityPages } from './identity/pages';
import { fileRoutes, messageRoutes } from './patients/messages';
import { planRoutes } from './patients/plans';
import { recordRoutes } from './patients/records';
import { trackingDiaryRoutes } from './patients/tracking-diaries';
import { pageRoutes } from './content/pages';

export const routesByHost: Readonly<Record<string, readonly Route[]>> = {
  [hosts.identity]: [get('/api/token', logIn), ...identityPages],
  [hosts.patient]: [
    get('/api/duradu', () => ({ body: { status: 'up' } })),
    get('/api/identity', identityDocument),
    ...messageRoutes,
    ...planRoutes,
    ...trackingDiaryRoutes,
    ...recordRoutes,
  ],
  [hosts.files]: fileRoutes,
  [hosts.library]: [filmAddressRoute, ...pageRoutes],
  [hosts.pages]: pageRoutes,
  [hosts.content]: contentRoutes,
  [hosts.foreign]: pageRoutes,
  [hosts.control]: controlRoutes,
};
