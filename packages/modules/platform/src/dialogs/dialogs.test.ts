import { Alert } from 'react-native';
import { expect, test, vi } from 'vitest';

import { appState } from '../app-state/app-state.memory';
import { isConfirmed } from '.';
import { alert as shared } from './dialogs.memory';
// The form for phones.
import { alert } from './dialogs.js';

const settled = () => new Promise((resolve) => setImmediate(resolve));

test('alerts on a phone stand one after the other, and wait until somebody sees them', async () => {
  const show = vi.spyOn(Alert, 'alert');
  const shown = async () => {
    await settled();
    return show.mock.calls.map(([title]) => title);
  };
  appState.moveTo('background');
  const yes = { title: 'Yes' };
  const first = alert('Leave?', undefined, [yes]);
  const second = alert('Oh dear');
  expect(await shown()).toEqual([]);

  appState.moveTo('front');
  expect(await shown()).toEqual(['Leave?']);
  show.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(await first).toBe(yes);
  expect(await shown()).toEqual(['Leave?']);
  await expect.poll(shown).toEqual(['Leave?', 'Oh dear']);
  show.mock.lastCall?.[3]?.onDismiss?.();
  expect(await second).toBeUndefined();
});

test('a second tap asks nothing that is being asked', async () => {
  const ask = () => isConfirmed('Confirm', 'Take it?', { title: 'Ok' });
  const first = ask();
  expect(await ask()).toBe(false);
  shared.shown.at(-1)?.press('Ok');
  expect(await first).toBe(true);
  expect(shared.shown).toHaveLength(1);

  void ask();
  expect(shared.shown).toHaveLength(2);
});
