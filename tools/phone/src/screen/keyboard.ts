import type { Host } from '../services/host';
import { HEIGHT } from './layout';

export const KEYBOARD_HEIGHT = 300;

/** Opens or closes it. Only iOS tells beforehand. */
export const keyboard =
  ({ system, tell }: Pick<Host, 'system' | 'tell'>) =>
  (change: 'Show' | 'Hide') => {
    const height = change === 'Show' ? KEYBOARD_HEIGHT : 0;
    const details = { duration: 0, endCoordinates: { screenY: HEIGHT - height, height } };
    if (system === 'ios') tell(`keyboardWill${change}`, details);
    tell(`keyboardDid${change}`, details);
  };
