import { createListeners } from '../listeners';
import type { AppState } from './types';

interface AppStateInMemory extends AppState {
  hasEnded: boolean;
  readonly moveTo: (place: 'front' | 'background') => void;
}

const changes = createListeners<boolean>();
let isInFront = true;

export const appState: AppStateInMemory = {
  hasEnded: false,
  moveTo(place) {
    isInFront = place === 'front';
    changes.tell(isInFront);
  },
  isInFront: () => isInFront,
  isAwake: () => isInFront,
  onChange: changes.add,
  async end() {
    appState.hasEnded = true;
  },
};
