import { Linking } from 'react-native';

import type { Links } from './types';

export const links: Links = {
  launchAddress: async () => (await Linking.getInitialURL()) ?? undefined,
  onAddress(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  async open(address) {
    await Linking.openURL(address);
  },
  openSettings: () => Linking.openSettings(),
};
