import { expect, test, vi } from 'vitest';

import { isOpenedAgain, noteFinger } from './openings';

test.for([
  ['of one trembling hand, heard late', [0, 150], 600, true],
  ['that are meant, heard at once', [0, 500], 50, false],
  ['of a finger, then of a screen reader', [0], 600, false],
  ['of keys', [], 600, false],
] as const)('two presses %s', ([, fingers, pauseInMs, isAgain]) => {
  const now = vi.spyOn(performance, 'now');
  const press = (place: number) => {
    const finger = fingers[place];
    if (finger !== undefined) noteFinger(finger);
    now.mockReturnValue(place * pauseInMs);
    return isOpenedAgain(`https://example.org/${isAgain}/${pauseInMs}/${fingers.length}`);
  };
  expect([press(0), press(1)]).toEqual([false, isAgain]);
});
