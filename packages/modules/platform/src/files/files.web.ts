import { unzipSync } from 'fflate';

import { logged } from '../http/network-log';
import { checkArchive, type ArchiveEntry } from './archives';
import { entries } from './entries';
import { folderOf, isSuccess } from './paths';
import type { Download, FileInfo, Files } from './types';

async function pathsBelow(folder: string): Promise<readonly string[]> {
  const paths = (await entries.keys()).map(String);
  return paths.filter((path) => path.startsWith(`${folder}/`));
}

async function find(path: string): Promise<FileInfo | undefined> {
  const entry = await entries.get(path);
  if (!entry) return undefined;
  const { content, whenChanged } = entry;
  const name = path.slice(path.lastIndexOf('/') + 1);
  return { name, isFolder: !content, size: content?.size ?? 0, whenChanged };
}

async function createFolder(path: string) {
  if (path === '' || (await entries.get(path))) return;
  await createFolder(folderOf(path));
  await entries.set(path, { whenChanged: new Date() });
}

async function remove(path: string) {
  for (const below of await pathsBelow(path)) await entries.delete(below);
  await entries.delete(path);
}

export async function writeContent(path: string, content: Blob) {
  await createFolder(folderOf(path));
  await entries.set(path, { content, whenChanged: new Date() });
}

async function move(from: string, to: string) {
  if (!(await entries.get(from))) throw new Error(`There is no ${from}`);
  await remove(to);
  await createFolder(folderOf(to));
  for (const path of [from, ...(await pathsBelow(from))]) {
    const entry = await entries.get(path);
    if (entry) await entries.set(to + path.slice(from.length), entry);
  }
  await remove(from);
}

export async function contentOf(path: string): Promise<Blob> {
  const content = (await entries.get(path))?.content;
  if (!content) throw new Error(`There is no file ${path}`);
  return content;
}

function entriesOf(archive: Uint8Array): readonly ArchiveEntry[] {
  const found: ArchiveEntry[] = [];
  unzipSync(archive, {
    filter({ name, originalSize }) {
      found.push({ path: name, size: originalSize });
      return false;
    },
  });
  return found;
}

async function unpack(path: string, folder: string) {
  const archive = new Uint8Array(await (await contentOf(path)).arrayBuffer());
  checkArchive(entriesOf(archive));
  await createFolder(folder);
  for (const [name, content] of Object.entries(unzipSync(archive))) {
    if (name.endsWith('/')) await createFolder(`${folder}/${name.slice(0, -1)}`);
    else await writeContent(`${folder}/${name}`, new Blob([new Uint8Array(content)]));
  }
}

const urls = new Map<string, { readonly url: string; readonly whenChanged: Date }>();

/** A file keeps its address until it changes, since each address holds its file in memory. */
async function urlOf(path: string): Promise<string> {
  const entry = await entries.get(path);
  const known = urls.get(path);
  if (known && known.whenChanged.getTime() === entry?.whenChanged.getTime()) return known.url;
  if (known) URL.revokeObjectURL(known.url);
  urls.delete(path);
  if (!entry?.content) return `file://${path}`;
  const url = URL.createObjectURL(entry.content);
  urls.set(path, { url, whenChanged: entry.whenChanged });
  return url;
}

function contentOfAnswer(answer: Response, onProgress: Download['onProgress']): Promise<Blob> {
  const whole = Number(answer.headers.get('Content-Length')) || undefined;
  let received = 0;
  let whenTold = performance.now();
  onProgress?.(received, whole);

  const counter = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, controller) {
      received += chunk.length;
      if (performance.now() - whenTold >= 100) {
        whenTold = performance.now();
        onProgress?.(received, whole);
      }
      controller.enqueue(chunk);
    },
  });
  return new Response(answer.body?.pipeThrough(counter)).blob();
}

async function receive({ url, headers, path, onProgress }: Download) {
  const answer = await fetch(url, { headers, credentials: 'omit' });
  if (isSuccess(answer.status)) await writeContent(path, await contentOfAnswer(answer, onProgress));
  else await answer.body?.cancel();
  return answer;
}

export const files: Files = {
  documents: '/quenlow/documents',
  caches: '/quenlow/caches',
  temporary: '/quenlow/caches/temporary',
  find,
  async list(folder) {
    const paths = (await pathsBelow(folder)).filter((path) => folderOf(path) === folder);
    const found = await Promise.all(paths.map(find));
    return found.filter((entry) => entry !== undefined);
  },
  createFolder,
  readText: async (path) => (await contentOf(path)).text(),
  writeText: (path, text) => writeContent(path, new Blob([text])),
  copyFile: async (from, to) => writeContent(to, await contentOf(from)),
  move,
  delete: remove,
  unpack,
  urlOf,
  async download(download) {
    const { status } = await logged('GET', download.url, receive(download));
    return status;
  },
};
