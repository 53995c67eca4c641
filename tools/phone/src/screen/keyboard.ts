import type { Host } from '../services/host';
import type { Screen } from './screen';

const HEIGHT = 300;

/** Opens or closes it. Only iOS tells beforehand. */
export const keyboard =
  (screen: Screen, { system, display, tell }: Host) =>
  (change: 'Show' | 'Hide') => {
    const height = change === 'Show' ? HEIGHT : 0;
    screen.keyboardHeight = height;
    const details = { duration: 0, endCoordinates: { screenY: display.height - height, height } };
    if (system === 'ios') tell(`keyboardWill${change}`, details);
    tell(`keyboardDid${change}`, details);
  };
