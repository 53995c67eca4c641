import { createListeners } from '../listeners';
import type { Links } from './types';

interface LinksInMemory extends Links {
  launchedBy: string | undefined;
  readonly opened: string[];
  /** As if an address were opened outside. */
  readonly arrive: (address: string) => void;
}

const addresses = createListeners<string>();

export const links: LinksInMemory = {
  launchedBy: undefined,
  opened: [],
  arrive: addresses.tell,
  launchAddress: async () => links.launchedBy,
  onAddress: addresses.add,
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
