import { createListeners } from '../listeners';
import type { Links } from './types';

interface LinksInMemory extends Links {
  launchedBy: string | undefined;
  readonly opened: string[];
  /** The addresses that other applications open. */
  readonly openable: Set<string>;
  /** As if an address were opened outside. */
  readonly arrive: (address: string) => void;
}

const addresses = createListeners<string>();

export const links: LinksInMemory = {
  launchedBy: undefined,
  opened: [],
  openable: new Set(),
  arrive: addresses.tell,
  launchAddress: async () => links.launchedBy,
  onAddress: addresses.add,
  canOpen: async (address) => links.openable.has(address),
  async open(address) {
    links.opened.push(address);
  },
  async showOnMap(place) {
    links.opened.push(`map of ${place}`);
  },
  async openSettings() {
    links.opened.push('settings');
  },
};
