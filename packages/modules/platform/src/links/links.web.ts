import { isOpenedAgain } from '../second-tap/openings';
import type { Links } from './types';

/** What the browser hands to another application, without a page of its own. */
const isHandedOver = (address: string) => /^(?:mailto|tel|sms):/i.test(address);

let isHandingOver = false;

// The page stays then, so no form in it may ask whether to leave. Forms listen later than this.
window.addEventListener('beforeunload', (event) => {
  if (isHandingOver) event.stopImmediatePropagation();
});

/** Reads the address once: a reload must not open it again. */
function takeAddress(): string | undefined {
  const { hash, pathname, search } = location;
  if (!hash.startsWith('#/')) return undefined;
  history.replaceState(history.state, '', pathname + search);
  return hash.slice(2);
}

export const links: Links = {
  launchAddress: async () => takeAddress(),
  onAddress(listener) {
    window.addEventListener('hashchange', () => {
      const address = takeAddress();
      if (address !== undefined) listener(address);
    });
  },
  canOpen: async (address) => /^https?:/.test(address) || isHandedOver(address),
  async open(address) {
    if (isOpenedAgain(address)) return;
    isHandingOver = isHandedOver(address);
    window.open(address, isHandingOver ? '_self' : '_blank', 'noopener');
    isHandingOver = false;
  },
  showOnMap: (place) =>
    links.open(`https://www.openstreetmap.org/search?query=${encodeURIComponent(place)}`),
  async openSettings() {
    throw new Error('A browser has no settings of the application');
  },
};
