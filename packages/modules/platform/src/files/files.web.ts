import { logged } from '../http/network-log';
import { entries, type Entry } from './entries';
import { folderOf, isSuccess } from './paths';
import type { Download, FileInfo, Files } from './types';

const pathOf = ({ path }: Entry) => path;

async function withContents(path: string): Promise<readonly Entry[]> {
  const entry = await entries.get(path);
  return entry ? [entry, ...(await entries.below(path))] : [];
}

function describe({ path, content, whenChanged }: Entry): FileInfo {
  const name = path.slice(path.lastIndexOf('/') + 1);
  return { name, isFolder: !content, size: content?.size ?? 0, whenChanged };
}

async function missingFolders(path: string): Promise<readonly Entry[]> {
  if (path === '' || (await entries.get(path))) return [];
  return [...(await missingFolders(folderOf(path))), { path, whenChanged: new Date() }];
}

async function write(path: string, content: Blob) {
  const folders = await missingFolders(folderOf(path));
  await entries.change([], [...folders, { path, content, whenChanged: new Date() }]);
}

export async function contentOf(path: string): Promise<Blob> {
  const content = (await entries.get(path))?.content;
  if (!content) throw new Error(`There is no file ${path}`);
  return content;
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
  if (isSuccess(answer.status)) await write(path, await contentOfAnswer(answer, onProgress));
  else await answer.body?.cancel();
  return answer;
}

export const files: Files = {
  documents: '/quenlow/documents',
  caches: '/quenlow/caches',
  temporary: '/quenlow/caches/temporary',
  async find(path) {
    const entry = await entries.get(path);
    return entry && describe(entry);
  },
  async list(folder) {
    const below = await entries.below(folder);
    return below.filter(({ path }) => folderOf(path) === folder).map(describe);
  },
  createFolder: async (path) => entries.change([], await missingFolders(path)),
  readText: async (path) => (await contentOf(path)).text(),
  writeText: (path, text) => write(path, new Blob([text])),
  copyFile: async (from, to) => write(to, await contentOf(from)),
  async move(from, to) {
    const moved = await withContents(from);
    if (!moved.length) throw new Error(`There is no ${from}`);
    const removed = [...moved, ...(await withContents(to))];
    const arrived = moved.map((entry) => ({ ...entry, path: to + entry.path.slice(from.length) }));
    const folders = await missingFolders(folderOf(to));
    await entries.change(removed.map(pathOf), [...folders, ...arrived]);
  },
  delete: async (path) => entries.change((await withContents(path)).map(pathOf), []),
  async download(download) {
    const { status } = await logged('GET', download.url, receive(download));
    return status;
  },
};
