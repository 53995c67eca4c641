import { reloadAppAsync } from 'expo';
import { AppState as NativeState, BackHandler } from 'react-native';

import { closeDatabases } from '../database/engine';
import type { AppState } from './types';

const isInFront = () => NativeState.currentState === 'active';

export const appState: AppState = {
  isInFront,
  isAwake: isInFront,
  onChange(listener) {
    const subscription = NativeState.addEventListener('change', (state) =>
      listener(state === 'active'),
    );
    return () => subscription.remove();
  },
  // Android only puts an application away, and iOS not even that: both begin anew behind it.
  async end() {
    BackHandler.exitApp();
    closeDatabases();
    await reloadAppAsync();
  },
};
