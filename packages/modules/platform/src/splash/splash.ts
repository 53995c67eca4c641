import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

import type { Splash } from './types';

export const splash: Splash = {
  async keep() {
    await preventAutoHideAsync();
  },
  hide(how) {
    setOptions({ fade: how === 'fading' });
    return hideAsync();
  },
};
