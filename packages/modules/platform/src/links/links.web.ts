import type { Links } from './types';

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
    const tell = () => {
      const address = takeAddress();
      if (address !== undefined) listener(address);
    };
    window.addEventListener('hashchange', tell);
    return () => window.removeEventListener('hashchange', tell);
  },
  canOpen: async (address) => /^(?:https?|mailto|tel):/.test(address),
  async open(address) {
    const staysHere = /^(?:mailto|tel):/.test(address);
    window.open(address, staysHere ? '_self' : '_blank', 'noopener');
  },
  showOnMap: (place) =>
    links.open(`https://www.openstreetmap.org/search?query=${encodeURIComponent(place)}`),
  async openSettings() {
    throw new Error('A browser has no settings of the application');
  },
};
