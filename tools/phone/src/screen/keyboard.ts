import type { Host } from '../services/host';
import type { Device } from './device';
import type { Screen } from './screen';

/** Only iPhones with a home button keep nothing for the system below. */
function heightOf({ system, display }: Device): number {
  if (system === 'android') return 300;
  return display.edges.bottom ? 336 : 260;
}

/** Opens or closes it. Only iOS tells beforehand. */
export const keyboard =
  (screen: Screen, { system, tell }: Host) =>
  (change: 'Show' | 'Hide') => {
    const { display } = screen.phone;
    const height = change === 'Show' ? heightOf(screen.phone) : 0;
    screen.keyboardHeight = height;
    const details = { duration: 0, endCoordinates: { screenY: display.height - height, height } };
    if (system === 'ios') tell(`keyboardWill${change}`, details);
    tell(`keyboardDid${change}`, details);
  };
