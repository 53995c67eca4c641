import { existsSync, mkdirSync, statSync, writeFileSync } from 'node:fs';
import { cp, mkdir, readFile, readdir, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { unzipSync } from 'fflate';

import type { Behaviours } from '../calls';
import type { Host } from './host';

type Tell = (failure: string | null, ...answers: unknown[]) => void;

/** Answers with the failure first, or null in its place. */
const telling = (tell: Tell, work: Promise<unknown>) =>
  work.then(
    () => tell(null, true),
    (error) => tell(String(error)),
  );

function statusOf(file: string) {
  const { size, mtimeMs } = statSync(file);
  const type = statSync(file).isDirectory() ? 'directory' : 'file';
  return { filename: path.basename(file), path: file, size, lastModified: mtimeMs, type };
}

export const files = ({ system, storage, hasLeft }: Host): Behaviours => ({
  ExpoPrint: {
    async printToFileAsync({
      html,
      width,
      height,
    }: {
      html: string;
      width: number;
      height: number;
    }) {
      // The library's record for Android has whole numbers.
      if (system === 'android' && ![width, height].every(Number.isInteger)) {
        throw new Error(`A page can't have ${width} × ${height} points`);
      }
      const file = path.join(storage.folder, 'caches/Print/document.pdf');
      await mkdir(path.dirname(file), { recursive: true });
      await writeFile(file, html);
      // iOS may end a page that nobody sees.
      return { uri: `file://${file}`, numberOfPages: system === 'ios' && hasLeft() ? 0 : 1 };
    },
    async print({ uri }: { uri: string }) {
      if (!uri.startsWith('file://')) throw new Error(`Nothing can be printed from ${uri}`);
      if (system === 'ios') {
        throw Object.assign(new Error('Printing did not complete'), {
          code: 'ERR_PRINT_INCOMPLETE',
        });
      }
    },
  },
  ReactNativeBlobUtil: {
    getConstants: () => ({
      DocumentDir: path.join(storage.folder, 'documents'),
      CacheDir: path.join(storage.folder, 'caches'),
    }),
    /** Androids find applications by the exact type. */
    actionViewIntent(_: string, type: string) {
      if (!/^[^A-Z;]+$/.test(type)) {
        throw Object.assign(new Error(`No app installed for ${type}`), { code: 'ENOAPP' });
      }
      return true;
    },
    /** An iPhone takes what follows a "?" for no part of the path, and shows an empty page. */
    presentPreview(address: string) {
      const [file = ''] = address.slice('file://'.length).split('?');
      if (!existsSync(file)) throw new Error(`${address} is shown empty`);
    },
    exists: (file: string, tell: (exists: boolean, isFolder: boolean) => void) =>
      tell(existsSync(file), existsSync(file) && statSync(file).isDirectory()),
    stat: (file: string, tell: Tell) =>
      existsSync(file) ? tell(null, statusOf(file)) : tell(`There is no ${file}`),
    ls: (folder: string) => readdir(folder),
    async mkdir(folder: string) {
      if (existsSync(folder)) throw new Error(`${folder} exists`);
      await mkdir(folder, { recursive: true });
      return true;
    },
    cp: (from: string, to: string, tell: Tell) => telling(tell, cp(from, to)),
    mv: (from: string, to: string, tell: Tell) => telling(tell, rename(from, to)),
    unlink: (file: string, tell: Tell) => telling(tell, rm(file, { recursive: true })),
    readFile: (file: string) => readFile(file, 'utf8'),
    async writeFile(file: string, _: string, text: string) {
      await writeFile(file, text);
      return text.length;
    },
  },
  RNZipArchive: {
    async listContents(archive: string) {
      const entries = Object.entries(unzipSync(await readFile(archive)));
      return entries.map(([name, content]) => ({ path: name, size: content.length }));
    },
    async unzip(archive: string, folder: string) {
      // In one go: an application that has ended writes nothing into what the next one does.
      for (const [name, content] of Object.entries(unzipSync(await readFile(archive)))) {
        const file = path.join(folder, name);
        mkdirSync(path.dirname(file), { recursive: true });
        if (!name.endsWith('/')) writeFileSync(file, content);
      }
      return folder;
    },
  },
});
