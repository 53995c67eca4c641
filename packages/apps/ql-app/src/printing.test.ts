import { phoneOfEachTest } from '@ql/application/testing';
import { throwIfUndefined } from '@ql/core/errors';
import { registerDiaryType, registerEntryType, type Diary } from '@ql/domain/diaries';
import { registerPDFFactory } from '@ql/domain/printing';
import { registerEntryLook } from '@ql/frontend/diaries';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { alert } from '@ql/platform/dialogs/memory';
import { files } from '@ql/platform/files';
import { printing } from '@ql/platform/printing/memory';
import { diariesActions } from '@ql/state/diaries';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { diaries, diaryEntries, diaryPdfs } from './diaries';

for (const type of diaries.keys()) registerDiaryType(type);
for (const [type, look] of diaryEntries) {
  registerEntryType(type);
  registerEntryLook(type, look);
}
for (const [key, pdf] of diaryPdfs) registerPDFFactory(key, pdf);

// Before each start of the application, as if it had ended in the middle of its work.
beforeEach(() => files.writeText(`${printing.folder}/left.pdf`, 'private'));
const { clinic, phone } = phoneOfEachTest('diaries@example.org');
afterEach(() => vi.restoreAllMocks());

function start(key: string): Diary {
  const type = throwIfUndefined([...diaries.keys()].find((one) => one.key === key));
  phone().dispatch(diariesActions.startDiary.request({ diaryType: type }));
  return throwIfUndefined(phone().state().diaries.active?.get(key));
}

const finish = (diary: Diary) => phone().dispatch(diariesActions.finishDiary.request(diary));

const uploads = () => clinic().journal.filter(({ path }) => path.endsWith('/finish'));
const documents = async () =>
  (await files.find(printing.folder)) ? await files.list(printing.folder) : [];

test('the clinic gets the document of each finished diary, and the phone keeps none', async () => {
  const types = [...diaries.keys()];
  for (const { key } of types) finish(start(key));
  await phone().pass(4 * types.length);
  expect(uploads().map(({ body }) => body)).toMatchObject(
    types.map(({ name }) => ({
      file: {
        name: expect.stringMatching(`^Iris Lowe's ${name} from [-\\d]{10} to [-\\d]{10}\\.pdf$`),
        type: 'application/pdf',
      },
    })),
  );
  expect(await documents()).toEqual([]);
});

test.each([
  ['fails', () => Promise.reject(new Error('No memory')), 5],
  ['never answers', () => new Promise<string>(() => {}), 125],
])('a converter that %s holds up no record', async (_, toPdf, seconds) => {
  vi.spyOn(printing, 'toPdf').mockImplementation(toPdf);
  finish(start('BOWEL'));
  start('DIABETES');
  await phone().pass(seconds);
  expect(uploads()).toMatchObject([{ body: { file: { name: 'pdf-generation-failed.txt' } } }]);
  const rows = phone().database.objects(StoredSynchronisation);
  expect(rows.map(({ synced }) => synced)).toEqual([true, true, true]);
});

test('each attempt to send has a document of its own', async () => {
  const toPdf = vi.spyOn(printing, 'toPdf');
  clinic().faults.push({ path: '*/finish', status: 500, times: 3 });
  finish(start('BOWEL'));
  await phone().pass(30);
  expect(uploads().map(({ status }) => status)).toEqual([500, 500, 500, 201]);
  expect(toPdf).toHaveBeenCalledTimes(4);
  expect(await documents()).toEqual([]);
});

test('a diary is printed while it is sent, and its file stays until the next one is', async () => {
  const diary = start('BOWEL');
  finish(diary);
  phone().dispatch(diariesActions.printDiary(diary));
  await phone().pass(5);
  expect(uploads()).toMatchObject([{ status: 201, body: { file: { type: 'application/pdf' } } }]);
  const [first] = await documents();
  expect(printing.printed).toMatchObject([{ pathToFile: `${printing.folder}/${first?.name}` }]);

  // The patient is impatient.
  phone().dispatch(diariesActions.printDiary(diary));
  phone().dispatch(diariesActions.printDiary(diary));
  await phone().pass(1);
  expect(printing.printed).toHaveLength(2);
  const left = await documents();
  expect(left).toHaveLength(1);
  expect(left).not.toEqual([first]);
});

test('whoever prints hears of a printer that fails', async () => {
  vi.spyOn(printing, 'print').mockRejectedValue(new Error('Out of paper'));
  phone().dispatch(diariesActions.printDiary(start('BOWEL')));
  await phone().pass(1);
  expect(alert.shown).toMatchObject([{ title: 'Oh dear' }]);
});
