import { expect, test } from 'vitest';

import { appState } from '../app-state/app-state.memory';
import { notifications } from './notifications.memory';

const reminder = { id: 'a', title: '', body: '', data: {}, channelId: 'goals', colour: '' };

test('who hears of a press depends on where the application is', async () => {
  const heard: string[] = [];
  notifications.onForegroundEvent(({ pressAction }) => heard.push(`front ${pressAction?.id}`));
  notifications.onBackgroundEvent(async ({ pressAction }) => {
    heard.push(`background ${pressAction?.id}`);
  });
  notifications.shown.set('a', reminder);
  notifications.press('a', 'snooze');
  appState.moveTo('background');
  notifications.press('a');
  expect(heard).toEqual(['front snooze', 'background default']);
  expect(notifications.shown.size).toBe(0);
});
