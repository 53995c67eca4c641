import BlobUtil from 'react-native-blob-util';
import { listContents, unzip } from 'react-native-zip-archive';

import { logged } from '../http/network-log';
import { checkArchive } from './archives';
import { folderOf, isSuccess } from './paths';
import { watchSilence } from './silence';
import { stored } from './storage-error';
import type { Download, FileInfo, Files } from './types';
import { unnamed } from './unnamed';

declare module 'react-native-blob-util' {
  interface StatefulPromise<T> {
    readonly taskId: string;
    stateChange(
      listener: (info: { taskId: string; status: number; headers: Record<string, string> }) => void,
    ): StatefulPromise<T>;
  }
}

const { fs } = BlobUtil;

async function find(path: string): Promise<FileInfo | undefined> {
  if (!(await fs.exists(path))) return undefined;
  const { filename, type, size, lastModified } = await unnamed(fs.stat(path), path);
  const isFolder = type === 'directory';
  const whenChanged = new Date(lastModified);
  return { name: filename, isFolder, size: isFolder ? 0 : size, whenChanged };
}

async function createFolder(path: string) {
  try {
    await unnamed(fs.mkdir(path), path);
  } catch (error) {
    if (!(await fs.exists(path))) throw error;
  }
}

async function remove(path: string) {
  if (await fs.exists(path)) await unnamed(fs.unlink(path), path);
}

async function write(path: string, text: string) {
  await createFolder(folderOf(path));
  await unnamed(fs.writeFile(path, text, 'utf8'), path);
}

async function replace(from: string, to: string, how: 'cp' | 'mv') {
  await createFolder(folderOf(to));
  await remove(to);
  await unnamed(fs[how](from, to), from, to);
}

async function bring(from: string, to: string, how: 'cp' | 'mv') {
  if (!(await fs.exists(from))) throw new Error('There is no such file');
  await stored(replace(from, to, how));
}

async function receive({ url, headers, path, onProgress }: Download) {
  await createFolder(folderOf(path));
  let hasBegun = false;
  const receiving = BlobUtil.config({ path }).fetch('GET', url, headers);
  const silence = watchSilence(() => void receiving.cancel());
  const answer = await receiving
    .stateChange(({ taskId, status }) => {
      // Everybody hears of all requests.
      if (taskId !== receiving.taskId) return;
      if (!hasBegun && isSuccess(status)) onProgress?.(0, undefined);
      hasBegun ||= isSuccess(status);
    })
    .progress({ interval: 100 }, (received, whole) => {
      silence.hear();
      if (hasBegun) onProgress?.(received, whole > 0 ? whole : undefined);
    })
    .finally(silence.stop);
  const { status } = answer.info();
  if (!isSuccess(status)) await remove(path);
  return { status };
}

export const files: Files = {
  documents: fs.dirs.DocumentDir,
  caches: fs.dirs.CacheDir,
  temporary: `${fs.dirs.CacheDir}/temporary`,
  find,
  async list(folder) {
    const entries = await Promise.all(
      (await unnamed(fs.ls(folder), folder)).map((name) => find(`${folder}/${name}`)),
    );
    return entries.filter((entry) => entry !== undefined);
  },
  createFolder,
  readText: (path) => unnamed(fs.readFile(path, 'utf8'), path),
  writeText: (path, text) => stored(write(path, text)),
  copyFile: (from, to) => bring(from, to, 'cp'),
  move: (from, to) => bring(from, to, 'mv'),
  delete: remove,
  async unpack(archive, folder) {
    checkArchive(await unnamed(listContents(archive), archive));
    await createFolder(folder);
    await unnamed(unzip(archive, folder), archive, folder);
  },
  urlOf: async (path) => `file://${path.split('/').map(encodeURIComponent).join('/')}`,
  async download(download) {
    const { status } = await logged('GET', download.url, unnamed(receive(download), download.path));
    return status;
  },
};
