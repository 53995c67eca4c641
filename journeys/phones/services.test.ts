import { readFileSync } from 'node:fs';

import type { obtainPermission } from '@ql/frontend/permissions';
import { expect } from 'vitest';

import { systems, test } from './kit';

type Services = typeof import('@ql/domain/messages') &
  typeof import('@ql/platform/app-state') &
  typeof import('@ql/platform/calendar') &
  typeof import('@ql/platform/clipboard') &
  typeof import('@ql/platform/device') &
  typeof import('@ql/platform/file-viewer') &
  typeof import('@ql/platform/files') &
  typeof import('@ql/platform/http') &
  typeof import('@ql/platform/image-picker') &
  typeof import('@ql/platform/key-store') &
  typeof import('@ql/platform/links') &
  typeof import('@ql/platform/notifications') &
  typeof import('@ql/platform/permissions') &
  typeof import('@ql/platform/printing') &
  typeof import('@ql/platform/push') &
  typeof import('@ql/platform/random') &
  typeof import('@ql/platform/splash');

const content = 'http://content.elsewhere.localhost:8100';
const pages = 'http://pages.ql.localhost:8100';
const soon = Math.ceil(Date.now() / 1000) * 1000 + 3_600_000;
const reminder = {
  id: 'reminder',
  title: 'Title',
  body: 'Body',
  data: {},
  channelId: '',
  colour: '',
};
const visit = { title: 'Visit', start: new Date(soon), end: new Date(soon + 3_600_000) };
const picture = '100 % #1?.png';
const photo = { name: 'photo.jpg', size: 5, whenTaken: '2024-07-01T09:30:00' };

type Use = <Name extends keyof Services>(name: Name) => Services[Name];

const calls: readonly (readonly [string, (use: Use, folder: string) => unknown, unknown])[] = [
  ['store a secret', (use) => use('keyStore').set('name', 'value'), undefined],
  ['read a secret', (use) => use('keyStore').get('name'), 'value'],
  ['list secrets', (use) => use('keyStore').list(), ['realmKey2', 'ownDatabaseKey', 'name']],
  ['delete a secret', (use) => use('keyStore').delete('name'), undefined],
  ['miss a secret', (use) => use('keyStore').get('name'), undefined],

  ['write a file', (use, folder) => use('files').writeText(`${folder}/a`, 'text'), undefined],
  ['copy a file', (use, folder) => use('files').copyFile(`${folder}/a`, `${folder}/b`), undefined],
  ['move a file', (use, folder) => use('files').move(`${folder}/b`, `${folder}/c/d`), undefined],
  ['read a file', (use, folder) => use('files').readText(`${folder}/c/d`), 'text'],
  [
    'make a document',
    (use) => use('printing').toPdf('<p>text', { width: 595.28, height: 841.89 }),
    expect.stringMatching(/^\/.*\/caches\/Print\/document\.pdf$/),
  ],
  [
    'print a document, or decide not to',
    (use, folder) =>
      use('printing').print({
        name: 'a',
        pathToFile: `${folder}/a`,
        paperSize: { isLandscape: true },
      }),
    undefined,
  ],
  [
    'show a file',
    async (use) => {
      const pathToFile = use('getFileAttachmentPathToFile')(picture, 'file', 'message');
      await use('files').writeText(pathToFile, 'picture');
      const mimeType = 'Image/PNG; charset=utf-8';
      return use('fileViewer').open({ name: picture, pathToFile, mimeType });
    },
    true,
  ],
  [
    'send a file',
    (use, folder) => {
      const part = { name: 'file', fileName: 'a', type: 'text/plain', path: `${folder}/a` };
      return use('upload')({ url: `${pages}/nowhere`, headers: {}, parts: [part] });
    },
    expect.objectContaining({ status: 404 }),
  ],
  ['miss a file', (use, folder) => use('files').find(`${folder}/b`), undefined],
  [
    'list files',
    async (use, folder) => (await use('files').list(folder)).map(({ name }) => name),
    ['a', 'c'],
  ],
  [
    'download an archive',
    (use, folder) =>
      use('files').download({
        url: `${content}/packages/sample-library/1/package.zip`,
        headers: {},
        path: `${folder}/archive`,
      }),
    200,
  ],
  [
    'unpack it',
    (use, folder) => use('files').unpack(`${folder}/archive`, `${folder}/e`),
    undefined,
  ],
  [
    'keep a picture',
    (use, folder) => use('files').writeText(`${folder}/${picture}`, 'picture'),
    undefined,
  ],
  [
    'find it by its address',
    async (use, folder) =>
      readFileSync(new URL(await use('files').urlOf(`${folder}/${picture}`)), 'utf8'),
    'picture',
  ],
  ['delete files', (use, folder) => use('files').delete(folder), undefined],

  ['ask to remind', (use) => use('notifications').askPermission(), true],
  ['remind', (use) => use('notifications').schedule(reminder, { timestamp: soon }), undefined],
  [
    'list reminders',
    (use) => use('notifications').scheduled(),
    [{ notification: expect.objectContaining(reminder), trigger: { timestamp: soon } }],
  ],
  ['cancel a reminder', (use) => use('notifications').cancel(['reminder']), undefined],
  ['miss a reminder', (use) => use('notifications').scheduled(), []],
  ['see what is shown', (use) => use('notifications').displayed(), []],

  ['add a visit', (use) => use('calendar').addEvent(visit), true],
  ['copy a text', (use) => use('clipboard').copy('text'), undefined],
  ['choose photos', (use) => use('imagePicker').choosePhotos(), [expect.objectContaining(photo)]],
  ['take a photo', (use) => use('imagePicker').takePhoto(), [expect.objectContaining(photo)]],
  ['ask for the camera', (use) => use('permissions').camera.request(), 'granted'],
  ['ask for the calendar', (use) => use('permissions').calendar.request(), 'granted'],
  ['miss an address', (use) => use('links').launchAddress(), undefined],
  ['open an address', (use) => use('links').open(pages), undefined],
  ['show a map', (use) => use('links').showOnMap('Oxford'), undefined],
  ['open the settings', (use) => use('links').openSettings(), undefined],
  ['tell the system', (use) => use('device').systemName, expect.stringMatching(/^(Android|iOS)$/)],
  ['tell the language', (use) => use('device').locales(), ['en-GB']],
  ['tell the installation', (use) => use('device').installationId(), expect.any(String)],
  ['tell its protection', (use) => use('device').isRooted(), false],
  ['bind pushes', (use) => use('push').setExternalUserId('id'), { success: true }],
  ['tag pushes', (use) => use('push').addTags({ name: 'value' }), undefined],
  ['list tags', (use) => use('push').getTags(), expect.objectContaining({ name: 'value' })],
  ['make an id', (use) => use('random').uuid(), expect.stringMatching(/^[\da-f-]{36}$/)],
  ['keep the splash screen', (use) => use('splash').keep(), undefined],
  ['hide the splash screen', (use) => use('splash').hide('fading'), undefined],
  ['begin anew', (use) => use('appState').end(), undefined],
];

test.for([
  ['android', false],
  ['android', true],
  ['ios', false],
] as const)(
  '%s (changed by its maker: %s): every service does what it promises',
  async ([system, isChangedByMaker], { storage, open }) => {
    storage.isChangedByMaker = isChangedByMaker;
    const { load, patient } = await open(system);
    await patient.see('Login');
    const use: Use = (name) => load(name);
    for (const [name, call, answer] of calls) {
      expect(await call(use, `${use('files').documents}/folder`), name).toEqual(answer);
    }
    const { areAlarmsAllowed } = await use('notifications').settings();
    expect(areAlarmsAllowed).toBe(!isChangedByMaker);
  },
);

test('Android: a question that was merely closed comes again at the next press', async ({
  storage,
  open,
}) => {
  storage.closesNextQuestion = true;
  const { load, patient } = await open('android');
  await patient.see('Login');
  const obtain = load<typeof obtainPermission>('obtainPermission');
  expect(await obtain('camera')).toBe(false);
  await patient.press('Cancel');
  expect(await obtain('camera')).toBe(true);
});

test.for(systems)(
  '%s: a failing download tells nothing of another one',
  async (system, { clinic, open }) => {
    const { load } = await open(system);
    const files = load<Services['files']>('files');
    const download = (name: string) => {
      const told: number[] = [];
      const inputs = {
        url: `${content}/logos/${name}.png`,
        headers: {},
        path: `${files.documents}/${name}`,
      };
      return files
        .download({ ...inputs, onProgress: (received) => told.push(received) })
        .then((status) => ({ status, told }));
    };
    clinic.faults.push({ path: '/logos/missing.png', delayInMilliseconds: 300 });
    const [missing, found] = await Promise.all([download('missing'), download('clinic')]);
    expect(missing).toEqual({ status: 404, told: [] });
    expect(found).toMatchObject({ status: 200, told: [0, expect.any(Number)] });
  },
);
