import { Linking } from 'react-native';

import { device } from '../device';
import { isOpenedAgain } from '../second-tap/openings';
import type { Links } from './types';

const mapSearch = device.isIOS ? 'maps://?q=' : 'geo:0,0?q=';

export const links: Links = {
  launchAddress: async () => (await Linking.getInitialURL()) ?? undefined,
  onAddress(listener) {
    Linking.addEventListener('url', ({ url }) => listener(url));
  },
  canOpen: (address) => Linking.canOpenURL(address),
  async open(address) {
    if (!isOpenedAgain(address)) await Linking.openURL(address);
  },
  showOnMap: (place) => links.open(mapSearch + encodeURIComponent(place)),
  async openSettings() {
    if (!isOpenedAgain('settings')) await Linking.openSettings();
  },
};
