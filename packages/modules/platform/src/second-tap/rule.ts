/** The second tap of a trembling hand comes in less. */
export const SECOND_TAP_MS = 400;

/** Of what covers something for a moment. */
export const SHEET_ID = 'sheet';

/** Nobody means a press on such a sheet: the next one is the first. */
export const isOnSheet = ({ id }: { readonly id: string }) => id === SHEET_ID;

interface Press<Control> {
  readonly time: number;
  readonly x: number;
  readonly y: number;
  /** What takes the press. */
  readonly control: Control;
}

/**
 * Tells a second tap that isn't meant for what has come under the finger since the first one. Where
 * the control of the first one still is, two presses are two presses.
 */
export function secondTapRule<Control>(
  isStillThere: (last: Press<Control>, press: Press<Control>) => boolean,
) {
  let last: Press<Control> | undefined;
  return {
    isSecondTap: (press: Press<Control>): boolean => {
      const isSecondTap =
        last !== undefined &&
        press.time - last.time < SECOND_TAP_MS &&
        Math.hypot(press.x - last.x, press.y - last.y) < 40 &&
        !isStillThere(last, press);
      // It isn't remembered: somebody who taps on quickly would never get through.
      if (!isSecondTap) last = press;
      return isSecondTap;
    },
    /** For a press that turns out to scroll: the next one may go on with that. */
    forget: () => void (last = undefined),
  };
}
