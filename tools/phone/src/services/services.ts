import type { Behaviours } from '../calls';
import { dom } from '../screen/dom';
import type { Screen } from '../screen/screen';
import { announcements } from '../screen/screen-reader';
import { alerts, type OpenAlert } from './alerts';
import { animations } from './animations';
import { sqlite } from './database';
import { files } from './files';
import { firebase } from './firebase';
import type { Host } from './host';
import { keyStore } from './key-store';
import { notifications } from './notifications';
import { personal } from './personal';
import { push } from './push';
import { requests } from './requests';
import { system } from './system';
import { transfers } from './transfers';
import { webViews } from './web-views';

/** A module may be shared by several services. */
function join(services: readonly Behaviours[]): Behaviours {
  const names = new Set(services.flatMap((service) => Object.keys(service)));
  return Object.fromEntries(
    Array.from(names, (name) => [
      name,
      Object.assign({}, ...services.map((service) => service[name])),
    ]),
  );
}

export const allServices = async (
  host: Host,
  screen: Screen,
  openAlerts: OpenAlert[],
  webViewAnswers: Map<number, boolean>,
): Promise<Behaviours> =>
  join([
    alerts(openAlerts),
    animations(host, screen),
    announcements(screen.reader),
    dom(screen),
    await sqlite(host),
    files(host),
    firebase(host),
    keyStore(host),
    notifications(host),
    personal(host),
    push(),
    requests(host),
    system(host),
    transfers(host),
    webViews(webViewAnswers),
  ]);
