import { device } from '@ql/platform/device/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { links } from '@ql/platform/links/memory';
import { permissions } from '@ql/platform/permissions/memory';
import { expect, test } from 'vitest';

import { obtainPermission } from '.';

type Status = (typeof permissions.camera)['current'];

const SETTINGS = 'Camera permission';
const SORRY = 'Sorry, we cannot open your camera';

test.each<[system: string, before: Status, answer: Status, shown: string | undefined]>([
  ['Android', 'granted', 'denied', undefined],
  ['Android', 'denied', 'granted', undefined],
  ['Android', 'denied', 'denied', undefined],
  ['Android', 'denied', 'blocked', SETTINGS],
  ['Android', 'blocked', 'granted', undefined],
  ['Android', 'blocked', 'blocked', SETTINGS],
  ['iOS', 'denied', 'blocked', undefined],
  ['iOS', 'blocked', 'blocked', SETTINGS],
  ['Android', 'unavailable', 'unavailable', SORRY],
])('%s: %s, asked %s', async (system, before, answer, shown) => {
  device.isIOS = system === 'iOS';
  Object.assign(permissions.camera, { current: before, answer });
  alert.shown.length = 0;
  const isGranted = before === 'granted' || answer === 'granted';
  expect(await obtainPermission('camera')).toBe(isGranted);
  expect(alert.shown.map(({ title }) => title)).toEqual(shown ? [shown] : []);
  alert.shown[0]?.press();
});

test('what the patient is writing is saved before the settings open', async () => {
  Object.assign(permissions.camera, { current: 'blocked', answer: 'blocked' });
  const done: string[] = [];
  await obtainPermission('camera', () => void done.push(`saved, ${links.opened.length} opened`));
  alert.shown.at(-1)?.press('Go to Settings');
  await expect.poll(() => links.opened).toEqual(['settings']);
  expect(done).toEqual(['saved, 0 opened']);
});
